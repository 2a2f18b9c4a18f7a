import type * as native from './fetch-web-page'

/** Browsers don't tell where a page has moved to, they only go there. */
export const fetchWebPage: typeof native.fetchWebPage = (address, options) =>
  fetch(address, { ...options, redirect: 'follow' })
