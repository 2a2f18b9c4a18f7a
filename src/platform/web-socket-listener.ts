export interface WebSocketListener {
  onOpen: () => void
  onMessage: (text: string) => void
  /** A close follows. */
  onError?: (message: unknown) => void
  onClose: (reason: string) => void
}

/** Follows a socket until the returned function closes it. Nothing is heard after that. */
export const followWebSocket = (socket: WebSocket, { onOpen, onMessage, onError, onClose }: WebSocketListener) => {
  socket.onopen = onOpen
  socket.onmessage = ({ data }) => {
    if (typeof data === 'string' && data) onMessage(data)
  }
  // Not the event itself: it holds the address, and with it the key of the connection.
  socket.onerror = (error) => onError?.('message' in error ? error.message : undefined)
  socket.onclose = ({ reason }) => onClose(reason ?? '')

  return () => {
    Object.assign(socket, { onopen: null, onmessage: null, onerror: null, onclose: null })
    socket.close()
  }
}
