/** The `WebSocket` class on phones. Its constructor also takes request headers. */
type PhoneWebSocket = new (address: string, protocols: undefined, options: { headers: object }) => WebSocket

export const createWebSocket = (address: string, headers: Record<string, string>): WebSocket => {
  const Socket: unknown = WebSocket
  return new (Socket as PhoneWebSocket)(address, undefined, { headers })
}
