import {
  getTrackingPermissionsAsync,
  type PermissionStatus,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency'
import { Platform } from 'react-native'

export type TrackingPermission = 'undecided' | 'granted' | 'refused'

const states: Record<`${PermissionStatus}`, TrackingPermission> = {
  undetermined: 'undecided',
  granted: 'granted',
  denied: 'refused',
}

/**
 * The permission to track the user in other companies' applications. Only iPhones ask for this permission. On Android,
 * it counts as granted.
 */
export const trackingPermission = {
  systemVersion: (): number => Number.parseFloat(String(Platform.Version)),
  check: async (): Promise<TrackingPermission> => states[(await getTrackingPermissionsAsync()).status],
  /** Asks the user for the permission, unless the user has already decided. Resolves with the decision. */
  request: async (): Promise<TrackingPermission> => states[(await requestTrackingPermissionsAsync()).status],
}
