import type * as native from './app-state'

export type { ApplicationState } from './app-state'

export const getApplicationState: typeof native.getApplicationState = () =>
  globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active'

export const onApplicationStateChange: typeof native.onApplicationStateChange = (listener) => {
  const page = globalThis.document
  if (!page) return () => {}
  const tell = () => listener(getApplicationState())
  // Handles "pagehide", because some browsers don't send "visibilitychange" when the page is closed.
  const tellOfLeaving = () => listener('background')
  page.addEventListener('visibilitychange', tell)
  globalThis.addEventListener('pagehide', tellOfLeaving)
  return () => {
    page.removeEventListener('visibilitychange', tell)
    globalThis.removeEventListener('pagehide', tellOfLeaving)
  }
}
