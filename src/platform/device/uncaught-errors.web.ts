import type * as native from './uncaught-errors'

export const onUncaughtError: typeof native.onUncaughtError = (handler) => {
  globalThis.addEventListener('error', ({ error }) => {
    if (error) handler(error, true) // without an error it is a notice of the browser, not a fault of a script
  })
  globalThis.addEventListener('unhandledrejection', ({ reason }) => handler(reason, false))
}
