import { Linking } from 'react-native'
import { Subject } from 'rxjs'

/** The address that launched the application. */
export const getLaunchUrl = (): Promise<string | null | undefined> => Linking.getInitialURL()

const followed$ = new Subject<string>()

/** Calls the listener with each address opened while the application runs; the returned function ends that. */
export const onUrlOpened = (listener: (url: string) => void) => {
  const delivered = Linking.addEventListener('url', ({ url }) => listener(url))
  const followed = followed$.subscribe(listener)
  return () => {
    delivered.remove()
    followed.unsubscribe()
  }
}

/**
 * Opens an address of the application's own, as if the system had delivered it: from here an iPhone would take it to the
 * browser. False where that is the right place.
 */
export const openUrlInApplication = (url: string): boolean => {
  followed$.next(url)
  return true
}

/** The origin of the page that the application runs in; there is none on phones. */
export const getPageOrigin = (): string | undefined => undefined

/** This application's page in the phone's settings. False where there are none. */
export const openSystemSettings = (): boolean => {
  void Linking.openSettings()
  return true
}
