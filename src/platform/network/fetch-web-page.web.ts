import type * as native from './fetch-web-page'

/** Follows all redirects, because browsers hide the URL of a redirect from pages. */
export const fetchWebPage: typeof native.fetchWebPage = (address, options) =>
  fetch(address, { ...options, redirect: 'follow' })
