import type * as native from './web-socket'

/** Browsers let no page choose the headers. */
export const createWebSocket: typeof native.createWebSocket = (address) => new WebSocket(address)
