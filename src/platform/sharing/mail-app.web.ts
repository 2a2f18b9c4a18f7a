import type * as native from './mail-app'

/** Browsers know what opens mail, and don't tell whether anything does. */
export const openMailApp: typeof native.openMailApp = async () => {
  globalThis.location.assign('mailto:')
}
