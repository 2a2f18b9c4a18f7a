import type * as native from './links'

const page = globalThis.location && new URL(globalThis.location.href)

const isLink = (url: URL) => url.pathname !== '/' || url.searchParams.has('userId') || url.searchParams.has('groupId')

/** The page's own address. What it said is taken out of the address bar: it would soon be wrong, and may be a secret. */
export const getLaunchUrl: typeof native.getLaunchUrl = async () => {
  if (!page || !isLink(page)) return null
  const platform = page.searchParams.get('platform')
  history.replaceState(history.state, '', platform ? `/?platform=${platform}` : '/')
  return page.href
}

/** A page that is given another address starts anew. */
export const onUrlOpened: typeof native.onUrlOpened = () => () => {}

/** It opens beside this page. */
export const openUrlInApplication: typeof native.openUrlInApplication = () => false

export const getPageOrigin: typeof native.getPageOrigin = () => page?.origin

/** What a page may do is set in the browser's own window. */
export const openSystemSettings: typeof native.openSystemSettings = () => false
