import type * as native from './uncaught-errors'

/** React tells of an error also when it has drawn everything in a second try. */
const isMended = (error: unknown) =>
  error instanceof Error && /React error #520|React was able to recover/.test(error.message)

export const onUncaughtError: typeof native.onUncaughtError = (handler) => {
  globalThis.addEventListener('error', ({ error }) => {
    if (error && !isMended(error)) handler(error, true) // without an error it is a notice of the browser, not a fault of a script
  })
  globalThis.addEventListener('unhandledrejection', ({ reason }) => handler(reason, false))
}
