import type * as native from './platform-name'

/**
 * The web build behaves like an iPhone. With `?platform=android` in the page's URL, it behaves like an Android phone.
 */
const chosen = new URLSearchParams(globalThis.location?.search).get('platform')

export const platformName: typeof native.platformName = () => (chosen === 'android' ? 'android' : 'ios')
