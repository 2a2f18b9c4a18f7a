import * as Application from 'expo-application'
import { platformName } from './platform-name'

/** Stays the same when the application is removed and installed again, as far as the system allows that. */
export const deviceId = async (): Promise<string> =>
  platformName() === 'android' ? Application.getAndroidId() : ((await Application.getIosIdForVendorAsync()) ?? '')
