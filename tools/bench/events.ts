import '../browser-twins'
import '../../tests/logic-setup'
import { setTimeout as wait } from 'node:timers/promises'
import { serverEvents$, WsEventType, wsEvents } from '@/api/events'
import { api } from '@/api/rest'
import { startBackEnd } from '../../server/back-end'
import { openSession } from '../../server/world/sessions'

const FRAMES = 10_000
const ROUNDS = 9

/** Takes the place of the network, so that only our own work is measured. */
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

const framesPerSecond = (work: () => void) => {
  const start = performance.now()
  work()
  return FRAMES / ((performance.now() - start) / 1000)
}

const median = (values: number[]) => values.sort((one, other) => one - other)[values.length >> 1] ?? 0
const rounded = (value: number) => (Math.round(value / 1000) * 1000).toLocaleString('en')

/** Connects the inbox and gives the socket on which it listens. */
const connect = async (userId: string) => {
  wsEvents.start(userId)
  while (!SilentSocket.newest) await wait(10)
  const socket = SilentSocket.newest
  socket.onopen?.()
  await wait(500) // until it has caught up
  return socket
}

/** How fast events go from the socket to a listener, beside the mere parsing of the same texts. */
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
  const inbox: number[] = []
  const parsing: number[] = []
  for (let round = 0; round < ROUNDS; round += 1) {
    const texts = Array.from({ length: FRAMES }, (_, index) => aMessage(index, start + round * FRAMES + index))
    parsing.push(framesPerSecond(() => texts.forEach((text) => void JSON.parse(text))))
    inbox.push(framesPerSecond(() => texts.forEach((data) => void socket.onmessage?.({ data }))))
  }

  listening.unsubscribe()
  wsEvents.stop()
  Object.assign(globalThis, { WebSocket })
  await backEnd.close()
  if (heard !== FRAMES * ROUNDS) throw new Error(`Only ${heard} of ${FRAMES * ROUNDS} events arrived`)
  return [
    `Events from the socket to a listener: ${rounded(median(inbox))} frames a second`,
    `  plain JSON.parse of the same frames: ${rounded(median(parsing))} frames a second`,
  ]
}
