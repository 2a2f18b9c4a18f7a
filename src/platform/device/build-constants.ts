import * as Application from 'expo-application'
import * as Device from 'expo-device'
import { platformName } from './platform-name'

/** What the build knows of itself. These names are part of the configuration. */
export const buildConstants = {
  appId: Application.applicationId ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  appVersionCode: Application.nativeBuildVersion ?? '',
  productName: 'Tovra',
  currentDevice: Device.modelName ?? 'unknown',
  httpEngine: platformName() === 'ios' ? 'CFNetwork' : 'okhttp',
  developerModeEnabled: process.env.NODE_ENV === 'development',
  google: { clientId: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID ?? '' },
}
