declare global {
  var tovraCalls: { port: string; call: string; values: unknown[] }[] | undefined
}

/** Browsers can't run a phone's native code, so this records the call in `tovraCalls`. Tests can check it there. */
export const recordNativeCall = (port: string, call: string, ...values: unknown[]) => {
  globalThis.tovraCalls ??= []
  globalThis.tovraCalls.push({ port, call, values })
}
