import { fetch } from 'expo/fetch'

/**
 * Like React Native's `fetch`, but it can stream the response. With `redirect: 'manual'`, the response contains the URL
 * of a redirect.
 */
export const fetchWebPage: typeof globalThis.fetch = (address, options) =>
  fetch(String(address), options as Parameters<typeof fetch>[1]) as unknown as Promise<Response>
