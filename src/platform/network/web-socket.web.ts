import type * as native from './web-socket'

/** Ignores the headers, because browsers don't let pages set them. */
export const createWebSocket: typeof native.createWebSocket = (address) => new WebSocket(address)
