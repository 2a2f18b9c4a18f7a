import { Linking } from 'react-native'

/** The address that launched the application. */
export const launchUrl = (): Promise<string | null | undefined> => Linking.getInitialURL()

/** Calls the listener with each address opened while the application runs; the returned function ends that. */
export const onUrl = (listener: (url: string) => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
  return () => subscription.remove()
}

/** The origin of the page that the application runs in; there is none on phones. */
export const pageOrigin = (): string | undefined => undefined

/** This application's page in the phone's settings. False where there are none. */
export const openAppSettings = (): boolean => {
  void Linking.openSettings()
  return true
}
