export interface WebSocketListener {
  onOpen: () => void
  onMessage: (text: string) => void
  /** A close follows. */
  onError?: (message: unknown) => void
  onClose: (reason: string) => void
}

/** A server that takes the connection and then says nothing would keep a socket waiting for ever. */
const LONGEST_OPENING = 10_000

/**
 * Follows a socket until the returned function closes it. Nothing is heard after that. One that doesn't open in time
 * counts as closed.
 */
export const subscribeToWebSocket = (socket: WebSocket, { onOpen, onMessage, onError, onClose }: WebSocketListener) => {
  const opening = setTimeout(() => onClose(''), LONGEST_OPENING)
  socket.onopen = () => {
    clearTimeout(opening)
    onOpen()
  }
  socket.onmessage = ({ data }) => {
    if (typeof data === 'string' && data) onMessage(data)
  }
  // Not the event itself: it holds the address, and with it the key of the connection.
  socket.onerror = (error) => onError?.('message' in error ? error.message : undefined)
  socket.onclose = ({ reason }) => onClose(reason ?? '')

  return () => {
    clearTimeout(opening)
    Object.assign(socket, { onopen: null, onmessage: null, onerror: null, onclose: null })
    socket.close()
  }
}
