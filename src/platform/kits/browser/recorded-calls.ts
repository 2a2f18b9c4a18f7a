declare global {
  var tovraCalls: { port: string; call: string; values: unknown[] }[] | undefined
}

/** Where the phone would call a kit, the browser writes the call down. Tests and curious developers read it. */
export const recordNativeCall = (port: string, call: string, ...values: unknown[]) => {
  globalThis.tovraCalls ??= []
  globalThis.tovraCalls.push({ port, call, values })
}
