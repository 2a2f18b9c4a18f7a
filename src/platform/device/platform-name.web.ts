import type * as native from './platform-name'

/** The browser plays an iPhone, or an Android phone when the page was opened with `?platform=android`. */
const chosen = new URLSearchParams(globalThis.location?.search).get('platform')

export const platformName: typeof native.platformName = () => (chosen === 'android' ? 'android' : 'ios')
