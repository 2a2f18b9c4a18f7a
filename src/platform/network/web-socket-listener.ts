export interface WebSocketListener {
  onOpen: () => void
  onMessage: (text: string) => void
  /** Called when the connection fails, before `onClose`. */
  onError?: (message: unknown) => void
  onClose: (reason: string) => void
}

/** In ms. If a socket isn't open after this time, it counts as closed, because some servers never respond. */
const LONGEST_OPENING = 10_000

/**
 * Passes the events of a socket to the listener. If the socket doesn't open in time, `onClose` is called. Returns a
 * function that unsubscribes and closes the socket.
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
  // Passes on only the message, because the event also contains the URL with the secret key of the connection.
  socket.onerror = (error) => onError?.('message' in error ? error.message : undefined)
  socket.onclose = ({ reason }) => onClose(reason ?? '')

  return () => {
    clearTimeout(opening)
    Object.assign(socket, { onopen: null, onmessage: null, onerror: null, onclose: null })
    socket.close()
  }
}
