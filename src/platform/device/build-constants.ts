import * as Application from 'expo-application'
import * as Device from 'expo-device'
import { platformName } from './platform-name'

/** Constants of this build and this phone. The application's configuration contains them under the same keys. */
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
