import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications'

/** Whether the phone lets the application show notifications. */
export const hasNotificationsPermission = async (): Promise<boolean> => (await getPermissionsAsync()).granted

/** Whether the system would still show its question. Once refused for good, only its settings help. */
export const canRequestNotificationsPermission = async (): Promise<boolean> => {
  const { granted, canAskAgain } = await getPermissionsAsync()
  return !granted && canAskAgain
}

/** Shows the system's question if it hasn't been answered for good, and gives the answer that counts. */
export const requestNotificationsPermission = async (): Promise<boolean> =>
  (await requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } })).granted
