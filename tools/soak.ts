import './browser-twins'
import '../tests/logic-setup'
import { setTimeout as wait } from 'node:timers/promises'
import { wsEvents } from '@/api/events'
import { api } from '@/api/rest'
import { startBackEnd } from '../server/back-end'
import { openSession } from '../server/world/sessions'

/**
 * Somebody writes 5,000 numbered events while the connection is disturbed in every way. Each has to arrive once and in
 * order. Takes about a minute and a half.
 */
const EVENTS = 5000
const WRITING_TIME = 75_000
const LONGEST_SILENCE = 20_000
const LABEL = 'soak'

type BackEnd = Awaited<ReturnType<typeof startBackEnd>>

const disturbances: Record<string, (backEnd: BackEnd) => void> = {
  'sockets lost': ({ closeSockets }) => closeSockets(),
  'planned closes': ({ closeSockets }) => closeSockets({ code: 1000, reason: 'by ttl' }),
  'look-ups refused': ({ faults }) => endLater(faults.fail({ path: /^\/shards/ }, 503, 1)),
  'sockets refused': ({ faults }) => endLater(faults.fail({ host: /^rt/ }, 503, 1)),
  'reads refused': ({ faults }) => faults.fail({ path: '/events' }, 500, 2),
  'late look-ups': ({ faults }) => endLater(faults.delay({ path: /^\/shards/ }, upTo(2000))),
  'late reads': ({ faults }) => endLater(faults.delay({ path: '/events' }, upTo(7000))),
}

const upTo = (most: number) => Math.random() * most
const endLater = (end: () => void) => void setTimeout(end, 1000)

const disturb = async (backEnd: BackEnd, isOver: () => boolean) => {
  const counts: Record<string, number> = {}
  const names = Object.keys(disturbances)
  while (!isOver()) {
    const name = names[Math.floor(upTo(names.length))] ?? ''
    counts[name] = (counts[name] ?? 0) + 1
    disturbances[name]?.(backEnd)
    await wait(upTo(1000))
  }
  return counts
}

const write = async ({ send }: BackEnd, userId: string) => {
  const start = Date.now()
  for (let number = 1; number <= EVENTS; number += 1) {
    send(userId, { label: LABEL, payload: { number } })
    const ahead = (number / EVENTS) * WRITING_TIME - (Date.now() - start)
    if (ahead > 0) await wait(ahead)
  }
}

/** Waits as long as numbers still come in. */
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

const soak = async () => {
  const backEnd = await startBackEnd({ port: 0 })
  const [userId = ''] = backEnd.world.users.keys()
  api.init(`api.${backEnd.domain}`, 'soak')
  api.setCredentials({ userId, token: openSession(backEnd.world, userId) })

  const heard: number[] = []
  wsEvents.events$.subscribe(({ type, payload }) => {
    if (type === LABEL) heard.push(Number(Object(payload).number))
  })
  wsEvents.start(userId)
  await wait(1000) // what happened before the first connection is read with the rest of the data

  console.log(`Writing ${EVENTS} events while the connection is disturbed …`)
  let isWritten = false
  const disturbing = disturb(backEnd, () => isWritten)
  await write(backEnd, userId)
  isWritten = true
  console.table({ ...(await disturbing), 'sockets asked for': backEnd.requests.find({ host: /^rt/ }).length })
  await settle(heard)

  wsEvents.stop()
  await backEnd.close()
  const result = judge(heard)
  console.log(result)
  process.exit(Object.values(result).every((count) => count === 0) ? 0 : 1)
}

soak()
