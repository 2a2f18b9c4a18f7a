import type * as native from './fetch-page'

/** Browsers don't tell where a page has moved to, they only go there. */
export const fetchPage: typeof native.fetchPage = (address, options) =>
  fetch(address, { ...options, redirect: 'follow' })
