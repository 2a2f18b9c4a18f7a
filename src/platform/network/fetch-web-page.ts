import { fetch } from 'expo/fetch'

/**
 * Unlike the platform's own, it hands over an answer piece by piece, and with `redirect: 'manual'` it tells where a page
 * has moved to.
 */
export const fetchWebPage: typeof globalThis.fetch = (address, options) =>
  fetch(String(address), options as Parameters<typeof fetch>[1]) as unknown as Promise<Response>
