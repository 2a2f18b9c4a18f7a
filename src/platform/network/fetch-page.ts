import { fetch } from 'expo/fetch'

/** Unlike the platform's own, it hands over an answer piece by piece. */
export const fetchPage: typeof globalThis.fetch = (address, options) =>
  fetch(String(address), options as Parameters<typeof fetch>[1]) as unknown as Promise<Response>
