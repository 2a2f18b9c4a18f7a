import { Linking } from 'react-native'
import { Subject } from 'rxjs'

/** Resolves with the URL of the link that launched the application, or with null if there was no link. */
export const getLaunchUrl = (): Promise<string | null | undefined> => Linking.getInitialURL()

const followed$ = new Subject<string>()

/**
 * Calls the listener with each link that is opened while the application is running. Returns a function to unsubscribe.
 */
export const onUrlOpened = (listener: (url: string) => void) => {
  const delivered = Linking.addEventListener('url', ({ url }) => listener(url))
  const followed = followed$.subscribe(listener)
  return () => {
    delivered.remove()
    followed.unsubscribe()
  }
}

/**
 * Opens a link to one of the application's screens. Returns false if the caller has to open the link in the browser.
 */
export const openUrlInApplication = (url: string): boolean => {
  followed$.next(url)
  return true
}

/** The origin of the web page that contains the application. Undefined on phones. */
export const getPageOrigin = (): string | undefined => undefined

/** Opens the phone's settings for this application. Returns false in browsers, where this isn't possible. */
export const openSystemSettings = (): boolean => {
  void Linking.openSettings()
  return true
}
