import { catchError, EMPTY, merge, Observable, race, repeat, Subject, timer } from 'rxjs'
import { deadSocketFound$, networkChanged$ } from '@/core/network-changed'
import { createWebSocket } from '@/platform/network/web-socket'
import { subscribeToWebSocket, type WebSocketListener } from '@/platform/network/web-socket-listener'

const SHORTEST_PAUSE = 1000
const LONGEST_PAUSE = 10_000

/**
 * Opens a socket that reconnects until `close` is called. The pauses between attempts grow until a message arrives. If
 * the network changes during a pause, the next attempt begins at once.
 */
export const openReconnectingSocket = (address: string, { onOpen, onMessage, onClose }: WebSocketListener) => {
  let socket: WebSocket | undefined
  let failures = 0
  const doubted$ = new Subject<void>()

  const connection$ = new Observable<never>((connection) => {
    const end = (reason = '') => {
      onClose(reason)
      connection.complete()
    }
    failures += 1
    socket = createWebSocket(address, {})
    connection.add(merge(networkChanged$, deadSocketFound$, doubted$).subscribe(() => end()))

    return subscribeToWebSocket(socket, {
      onOpen,
      onMessage: (text) => {
        // Resets the pauses only after a message, because a failing server may open each socket and close it at once.
        failures = 0
        onMessage(text)
      },
      onClose: end,
    })
  })

  const pause = () => Math.min(SHORTEST_PAUSE * 2 ** failures, LONGEST_PAUSE)
  const running = connection$
    .pipe(
      catchError(() => EMPTY),
      repeat({ delay: () => race(timer(pause()), networkChanged$) }),
    )
    .subscribe()

  return {
    send(text: string) {
      // Throws if the socket isn't open. A closing socket would lose the text without an error.
      if (socket?.readyState !== WebSocket.OPEN) throw new Error('Websocket not initialized')
      socket.send(text)
    },
    /** Reconnects. Call this if the socket is still open, but doesn't receive anything. */
    renew: () => doubted$.next(),
    close: () => running.unsubscribe(),
  }
}
