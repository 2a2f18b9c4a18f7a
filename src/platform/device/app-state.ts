import { AppState } from 'react-native'

export type ApplicationState = 'active' | 'inactive' | 'background'

const named = (state?: string | null): ApplicationState =>
  state === 'background' || state === 'inactive' ? state : 'active'

export const getApplicationState = (): ApplicationState => named(AppState.currentState)

/** Calls the listener with each new state of the application. Returns a function to unsubscribe. */
export const onApplicationStateChange = (listener: (state: ApplicationState) => void) => {
  const subscription = AppState.addEventListener('change', (state) => listener(named(state)))
  return () => subscription.remove()
}
