import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications'

/** Whether the phone lets the application show notifications. */
export const hasNotificationsPermission = async (): Promise<boolean> => (await getPermissionsAsync()).granted

/** Whether the system can ask the user for the permission. False if the user has already given a final answer. */
export const canRequestNotificationsPermission = async (): Promise<boolean> => {
  const { granted, canAskAgain } = await getPermissionsAsync()
  return !granted && canAskAgain
}

/** Asks the user to allow notifications, if the system still can. Resolves with true if they are allowed. */
export const requestNotificationsPermission = async (): Promise<boolean> =>
  (await requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } })).granted
