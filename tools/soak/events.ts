import '../browser-twins'
import '../../tests/browser-globals'
import { setTimeout as wait } from 'node:timers/promises'
import { wsEvents } from '@/api/events'
import { api } from '@/api/rest'
import { type BackEnd, startBackEnd } from '../../server/back-end'
import { openSession } from '../../server/world/sessions'
import { causeConnectionFaults } from './random-faults'

const EVENTS = 5000
const WRITING_TIME = 75_000 // in ms; sending all events takes at least this time
const LONGEST_SILENCE = 20_000 // in ms; after this time without a new event, the test stops waiting
const LABEL = 'soak'

const write = async ({ send }: BackEnd, userId: string) => {
  const start = Date.now()
  for (let number = 1; number <= EVENTS; number += 1) {
    send(userId, { label: LABEL, payload: { number } })
    const ahead = (number / EVENTS) * WRITING_TIME - (Date.now() - start)
    if (ahead > 0) await wait(ahead)
  }
}

/** Waits until all events have arrived. Stops if no event arrives for `LONGEST_SILENCE`. */
const settle = async (heard: number[]) => {
  let count = -1
  for (let quiet = 0; quiet < LONGEST_SILENCE && new Set(heard).size < EVENTS; quiet += 1000) {
    if (heard.length !== count) quiet = 0
    count = heard.length
    await wait(1000)
  }
}

const judge = (heard: number[]) => {
  let highest = 0
  let outOfOrder = 0
  for (const number of heard) {
    if (number < highest) outOfOrder += 1
    highest = Math.max(highest, number)
  }
  const different = new Set(heard).size
  return { lost: EVENTS - different, doubled: heard.length - different, 'out of order': outOfOrder }
}

/**
 * The server sends 5,000 numbered events over a bad connection. Each event has to arrive exactly once, and in the right
 * order.
 */
export const runEventsSoakTest = async () => {
  const backEnd = await startBackEnd({ port: 0 })
  const [userId = ''] = backEnd.world.users.keys()
  api.init(`api.${backEnd.domain}`, 'soak')
  api.setCredentials({ userId, token: openSession(backEnd.world, userId) })

  const heard: number[] = []
  wsEvents.events$.subscribe(({ type, payload }) => {
    if (type === LABEL) heard.push(Number(Object(payload).number))
  })
  wsEvents.start(userId)

  console.log(`Writing ${EVENTS} events while the connection is disturbed …`)
  let isWritten = false
  const disturbing = causeConnectionFaults(backEnd, () => isWritten)
  await write(backEnd, userId)
  isWritten = true
  console.table({ ...(await disturbing), 'sockets asked for': backEnd.requests.find({ host: /^rt/ }).length })
  await settle(heard)

  wsEvents.stop()
  await backEnd.close()
  const result = judge(heard)
  console.log(result)
  return Object.values(result).every((count) => count === 0)
}
