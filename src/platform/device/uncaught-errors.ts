type Handler = (error: unknown, isFatal: boolean) => void

interface ErrorUtils {
  setGlobalHandler: (handler: (error: unknown, isFatal?: boolean) => void) => void
}

export const onUncaughtError = (handler: Handler) => {
  const { ErrorUtils } = globalThis as { ErrorUtils?: ErrorUtils }
  ErrorUtils?.setGlobalHandler((error, isFatal = false) => handler(error, isFatal))
}
