import type * as native from './links'

const page = globalThis.location && new URL(globalThis.location.href)

const isLink = (url: URL) => url.pathname !== '/' || url.searchParams.has('userId') || url.searchParams.has('groupId')

/**
 * Resolves with the page's URL if it is a link to a screen, otherwise with null. Also removes the link from the address
 * bar, because the link may contain a secret.
 */
export const getLaunchUrl: typeof native.getLaunchUrl = async () => {
  if (!page || !isLink(page)) return null
  const platform = page.searchParams.get('platform')
  history.replaceState(history.state, '', platform ? `/?platform=${platform}` : '/')
  return page.href
}

/** Never calls the listener, because browsers load the page again when its URL changes. */
export const onUrlOpened: typeof native.onUrlOpened = () => () => {}

/** Always false, because in browsers, links in messages open in a new tab. */
export const openUrlInApplication: typeof native.openUrlInApplication = () => false

export const getPageOrigin: typeof native.getPageOrigin = () => page?.origin

/** Always false, because web pages can't open the browser's settings. */
export const openSystemSettings: typeof native.openSystemSettings = () => false
