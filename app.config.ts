import type { ExpoConfig } from 'expo/config'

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
  plugins: ['expo-secure-store', 'expo-video', 'expo-font', 'expo-localization', 'expo-image-picker'],
}

export default config
