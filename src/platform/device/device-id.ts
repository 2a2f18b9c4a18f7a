import * as Application from 'expo-application'
import { platformName } from './platform-name'

/**
 * Resolves with the phone's id. Rejects if there is no id, for example if an iPhone hasn't been unlocked since its
 * restart. Never return an empty id instead, because phones with the same id share a session.
 */
export const getDeviceId = async (): Promise<string> => {
  const id = platformName() === 'android' ? Application.getAndroidId() : await Application.getIosIdForVendorAsync()
  if (!id) throw new Error('The phone has no id yet')
  return id
}
