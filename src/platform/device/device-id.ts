import * as Application from 'expo-application'
import { platformName } from './platform-name'

/**
 * Stays the same when the application is removed and installed again, as far as the system allows that. Fails while
 * there is none, as on an iPhone that was restarted and not unlocked yet: all those would share the session kept for it.
 */
export const getDeviceId = async (): Promise<string> => {
  const id = platformName() === 'android' ? Application.getAndroidId() : await Application.getIosIdForVendorAsync()
  if (!id) throw new Error('The phone has no id yet')
  return id
}
