import { catchError, EMPTY, merge, Observable, race, repeat, Subject, timer } from 'rxjs'
import { deadSocketFound$, networkChanged$ } from '@/core/network-changed'
import { createWebSocket } from '@/platform/network/web-socket'
import { subscribeToWebSocket, type WebSocketListener } from '@/platform/network/web-socket-listener'

const SHORTEST_PAUSE = 1000
const LONGEST_PAUSE = 10_000

/**
 * A socket that comes back by itself until it is closed. The pauses grow until something is heard on it, and end when
 * there is a network again.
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
        failures = 0 // not before: a server in trouble may open sockets and close them at once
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
      // A socket that is closing takes texts without a word and loses them.
      if (socket?.readyState !== WebSocket.OPEN) throw new Error('Websocket not initialized')
      socket.send(text)
    },
    /** Nothing arrives on it any more, though nobody has closed it. */
    renew: () => doubted$.next(),
    close: () => running.unsubscribe(),
  }
}
