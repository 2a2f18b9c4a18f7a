import type { ExpoConfig } from 'expo/config'
import { withAndroidManifest } from 'expo/config-plugins'

const config: ExpoConfig = {
  name: 'Tovra',
  slug: 'tovra',
  version: '1.0.0',
  scheme: 'quentra',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  ios: { bundleIdentifier: 'com.quentra.tovra', supportsTablet: false, usesAppleSignIn: true },
  android: { package: 'com.quentra.tovra' },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    'expo-secure-store',
    'expo-video',
    'expo-font',
    'expo-localization',
    'expo-image-picker',
    ['expo-navigation-bar', { enforceContrast: false }],
    ['expo-tracking-transparency', { userTrackingPermission: 'This shows us which advertisements bring people here.' }],
  ],
}

/** The attribution kit brings backup rules, too. Those of the secure store count: they keep the session on the phone. */
export default withAndroidManifest(config, (android) => {
  for (const application of android.modResults.manifest.application ?? []) {
    Object.assign(application.$, { 'tools:replace': 'android:fullBackupContent,android:dataExtractionRules' })
  }
  return android
})
