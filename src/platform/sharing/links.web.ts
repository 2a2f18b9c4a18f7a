import type * as native from './links'

const page = globalThis.location && new URL(globalThis.location.href)

const isLink = (url: URL) => url.pathname !== '/' || url.searchParams.has('userId') || url.searchParams.has('groupId')

/** The page's own address. What it said is taken out of the address bar: it would soon be wrong, and may be a secret. */
export const launchUrl: typeof native.launchUrl = async () => {
  if (!page || !isLink(page)) return null
  const platform = page.searchParams.get('platform')
  history.replaceState(history.state, '', platform ? `/?platform=${platform}` : '/')
  return page.href
}

/** A page that is given another address starts anew. */
export const onUrl: typeof native.onUrl = () => () => {}

/** It opens beside this page. */
export const followUrl: typeof native.followUrl = () => false

export const pageOrigin: typeof native.pageOrigin = () => page?.origin

/** What a page may do is set in the browser's own window. */
export const openAppSettings: typeof native.openAppSettings = () => false
