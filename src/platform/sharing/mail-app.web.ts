import type * as native from './mail-app'

/** Never rejects, because browsers don't tell pages whether the user has a mail application. */
export const openMailApp: typeof native.openMailApp = async () => {
  globalThis.location.assign('mailto:')
}
