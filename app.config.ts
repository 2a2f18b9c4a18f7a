import type { ExpoConfig } from 'expo/config'
import { withAndroidManifest } from 'expo/config-plugins'

/** The ground of the loading screen, so that the phone's own start screen passes into it. */
const violet = '#883FFF'
const updatesUrl = process.env.EXPO_PUBLIC_UPDATES_URL

const config: ExpoConfig = {
  name: 'Tovra',
  slug: 'tovra',
  version: '1.0.0',
  scheme: 'quentra',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './artwork/app-icon/icon.png',
  ios: { bundleIdentifier: 'com.quentra.tovra', supportsTablet: false, usesAppleSignIn: true },
  android: {
    package: 'com.quentra.tovra',
    adaptiveIcon: { foregroundImage: './artwork/app-icon/foreground.png', backgroundColor: violet },
  },
  web: { bundler: 'metro', output: 'single', favicon: './artwork/app-icon/icon.png' },
  runtimeVersion: { policy: 'appVersion' },
  // Without an address the application never looks for a newer version of itself.
  updates: updatesUrl ? { url: updatesUrl } : { enabled: false },
  plugins: [
    'expo-secure-store',
    'expo-font',
    ['expo-splash-screen', { image: './artwork/app-icon/foreground.png', imageWidth: 240, backgroundColor: violet }],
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
