import { BackHandler } from 'react-native'

/**
 * Calls the listener when the phone's back key is pressed; the returned function ends that.
 * The newest listener is asked first. One that answers true has dealt with the press.
 */
export const onBackKey = (listener: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
  return () => subscription.remove()
}
