import { setTimeout as wait } from 'node:timers/promises'
import { JSONRPCMethods } from '@/api/group-chat'
import type { BackEnd } from '../../server/back-end'

const upTo = (most: number) => Math.random() * most
/** Ends a simulated server fault after a second. */
const endLater = (end: () => void) => void setTimeout(end, 1000)
const reading = { method: 'GET', path: /^\/dialogs\/messages/ }
const posting = { method: 'POST', path: /^\/dialogs\/messages/ }

const ofConnection: Record<string, (backEnd: BackEnd) => void> = {
  'sockets lost': ({ closeSockets }) => closeSockets(),
  'planned closes': ({ closeSockets }) => closeSockets({ code: 1000, reason: 'by ttl' }),
  'look-ups refused': ({ faults }) => endLater(faults.fail({ path: /^\/shards/ }, 503, 1)),
  'sockets refused': ({ faults }) => endLater(faults.fail({ host: /^rt/ }, 503, 1)),
  'reads refused': ({ faults }) => endLater(faults.fail({ path: '/events' }, 500, 2)),
  'late look-ups': ({ faults }) => endLater(faults.delay({ path: /^\/shards/ }, upTo(2000))),
  'late reads': ({ faults }) => endLater(faults.delay({ path: '/events' }, upTo(7000))),
}

const ofChats: typeof ofConnection = {
  ...ofConnection,
  'pages refused': ({ faults }) => endLater(faults.fail(reading, 503, 3)),
  'late pages': ({ faults }) => endLater(faults.delay(reading, upTo(3000))),
  'messages refused': ({ faults }) => endLater(faults.fail(posting, 500, 5)),
  'late messages': ({ faults }) => endLater(faults.delay(posting, upTo(1000))),
  'messages arrived, answers lost': ({ faults }) => void setTimeout(faults.loseAnswer(posting), 20),
}

const pages = { method: JSONRPCMethods.GetMessages }
const groupPosting = { method: 'POST', path: '/groupmessages' }

const ofGroups: typeof ofConnection = {
  'sockets lost': ({ closeSockets }) => closeSockets(),
  'sockets refused': ({ faults }) => endLater(faults.fail({ host: 'chat', method: 'GET' }, 503, 1)),
  'sign-ins refused': ({ faults }) => endLater(faults.fail({ method: JSONRPCMethods.Authorize }, 500, 1)),
  'lists refused': ({ faults }) => endLater(faults.fail({ method: JSONRPCMethods.GetMyGroups }, 500, 1)),
  'pages refused': ({ faults }) => endLater(faults.fail(pages, 500, 3)),
  'late pages': ({ faults }) => endLater(faults.delay(pages, upTo(3000))),
  'messages refused': ({ faults }) => endLater(faults.fail(groupPosting, 500, 2)),
  'messages lost on the way': ({ faults }) => endLater(faults.fail(groupPosting, 502, 2)),
  'late messages': ({ faults }) => endLater(faults.delay(groupPosting, upTo(1000))),
  'messages arrived, answers lost': ({ faults }) => void setTimeout(faults.loseAnswer(groupPosting), 20),
}

/** Causes random faults until `isOver` returns true. Resolves with the number of faults of each kind. */
const disturbWith = (disturbances: typeof ofConnection) => async (backEnd: BackEnd, isOver: () => boolean) => {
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

export const causeConnectionFaults = disturbWith(ofConnection)
export const causeChatFaults = disturbWith(ofChats)
export const causeGroupFaults = disturbWith(ofGroups)
