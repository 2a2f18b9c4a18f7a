import type * as native from './uncaught-errors'

/** Whether React has already recovered from this error by rendering again. */
const isMended = (error: unknown) =>
  error instanceof Error && /React error #520|React was able to recover/.test(error.message)

export const onUncaughtError: typeof native.onUncaughtError = (handler) => {
  globalThis.addEventListener('error', ({ error }) => {
    if (error && !isMended(error)) handler(error, true) // ignores the browser's warnings, which have no `error`
  })
  globalThis.addEventListener('unhandledrejection', ({ reason }) => handler(reason, false))
}
