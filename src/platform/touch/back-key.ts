import { BackHandler } from 'react-native'

/**
 * Calls the listener when the user presses the phone's back key. If the listener returns true, older listeners aren't
 * called. Returns a function to unsubscribe.
 */
export const onBackKey = (listener: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
  return () => subscription.remove()
}
