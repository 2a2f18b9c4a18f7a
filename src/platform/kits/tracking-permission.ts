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
 * Whether the person lets this application follow them across those of other companies. The system keeps the answer;
 * Android doesn't ask and counts as granted.
 */
export const trackingPermission = {
  systemVersion: (): number => Number.parseFloat(String(Platform.Version)),
  check: async (): Promise<TrackingPermission> => states[(await getTrackingPermissionsAsync()).status],
  /** Shows the system's question. */
  request: async (): Promise<TrackingPermission> => states[(await requestTrackingPermissionsAsync()).status],
}
