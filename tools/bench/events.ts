import '../browser-twins'
import '../../tests/browser-globals'
import { setTimeout as wait } from 'node:timers/promises'
import { serverEvents$, WsEventType, wsEvents } from '@/api/events'
import { api } from '@/api/rest'
import { startBackEnd } from '../../server/back-end'
import { openSession } from '../../server/world/sessions'
import { formatRatio, measureCallsPerSecond } from './measure'

const FRAMES = 10_000
const MANY = 10 * FRAMES // enough events for all rounds of the measurement

/** Replaces `WebSocket`, because the benchmark must not depend on the network. */
class SilentSocket {
  static newest?: SilentSocket
  onopen?: () => void
  onmessage?: (message: { data: string }) => void

  constructor() {
    SilentSocket.newest = this
  }
  close() {}
}

const aMessage = (number: number, sync: number) =>
  JSON.stringify({
    label: WsEventType.Message,
    payload: {
      id: String(number),
      tag: `20000000077_${number}`,
      sender: '20000000077',
      recipient: '20000000042',
      read: false,
      status: 1,
      timestamp: 1_715_938_200,
      text: 'See you at eight, in front of the cinema?',
      meta: {},
    },
    sync: String(sync),
  })

/** Connects to the server's events. Resolves with the simulated socket. */
const connect = async (userId: string) => {
  wsEvents.start(userId)
  while (!SilentSocket.newest) await wait(10)
  const socket = SilentSocket.newest
  socket.onopen?.()
  await wait(500) // waits until the application has fetched earlier events
  return socket
}

/**
 * Measures how fast the application handles events from the socket. Compares this with `JSON.parse` of the same texts.
 */
export const benchEvents = async (): Promise<string[]> => {
  const backEnd = await startBackEnd({ port: 0 })
  const [userId = ''] = backEnd.world.users.keys()
  api.init(`api.${backEnd.domain}`, 'bench')
  api.setCredentials({ userId, token: openSession(backEnd.world, userId) })
  const { WebSocket } = globalThis
  Object.assign(globalThis, { WebSocket: SilentSocket })

  let heard = 0
  const listening = serverEvents$(WsEventType.Message).subscribe(({ text }) => {
    heard += text ? 1 : 0
  })
  const socket = await connect(userId)
  const start = Date.now()
  const texts = Array.from({ length: MANY }, (_, index) => aMessage(index, start + index))
  const eachText = (work: (text: string) => void) => {
    const left = texts.values()
    return measureCallsPerSecond(FRAMES, () => work(left.next().value ?? ''))
  }
  const parsing = eachText(JSON.parse)
  const inbox = eachText((data) => socket.onmessage?.({ data }))

  listening.unsubscribe()
  wsEvents.stop()
  Object.assign(globalThis, { WebSocket })
  await backEnd.close()
  if (heard === 0 || heard % FRAMES > 0) throw new Error(`${heard} events arrived`)
  const perSecond = Math.round(inbox).toLocaleString('en')
  return [`events: ${perSecond} frames a second to a listener, ${formatRatio(inbox, parsing)} of plain JSON.parse`]
}
