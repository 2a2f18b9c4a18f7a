import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { strings } from '@/resources/strings'
import { deleteAccount } from '../../../server/world/accounts'
import { deleteChat, postMessage, removeMessageForBoth } from '../../../server/world/chat'
import { getOneToOneChat } from '../../../server/world/one-to-one-chats'
import { blockUser, createMatch, likeUser } from '../../../server/world/relations'
import type { User } from '../../../server/world/user'
import { getOtherUserId, getUserEvents } from '../../../server/world/user-events'
import {
  createRandomTestSeeds,
  simulatedServer as line,
  pickRandom,
  seededRandom,
} from '../messages/testing/bad-connection'
import { simulatedPhone } from './testing/simulated-phone'

vi.mock('@/api/events/connect-to-server-events', async () => {
  const { unreliableSocket } = await import('../messages/testing/bad-connection')
  return { connectToServerEvents: unreliableSocket }
})

const pass = (time: number) => vi.advanceTimersByTimeAsync(time)

const kinds = ['message', 'match', 'like.user'] as const
type Kind = (typeof kinds)[number]

const listOf = (kind: Kind) => {
  const { contacts, matches, likes } = simulatedPhone.models
  return {
    message: { people: contacts.store.contacts.state.people, ...contacts.actions },
    match: { people: matches.store.matches.state.people, ...matches.actions },
    'like.user': { people: likes.store.likes.state.people, ...likes.actions },
  }[kind]
}

const messagesWith = (userId: string) => getOneToOneChat(simulatedPhone.world, simulatedPhone.anna.id, userId).messages

/** The time of the newest event that the user has seen. The key consists of the list and the person. */
const seen = new Map<string, number>()
const see = (kind: Kind) => () => {
  const { people, markAsRead } = listOf(kind)
  const userId = pickRandom(people.ids)
  if (!userId) return
  seen.set(`${kind} ${userId}`, people.get(userId)?.timestamp ?? 0)
  markAsRead({ userId })
  // Marks the messages as read on the server, like the chat screen.
  if (kind === 'message') for (const message of messagesWith(userId)) message.read = true
}

const deleteChatHere = () => {
  const userId = pickRandom(listOf('message').people.ids) ?? ''
  simulatedPhone.models.contacts.actions.deleteContact({ userId })
  // Deleting the chat also deletes the match. If the server refuses this, the match may return, and is unread again.
  seen.delete(`match ${userId}`)
}
/** Opens the chats that the server no longer lists. This removes the chats of people whose account was deleted. */
const openEndedChats = () => {
  const { contactById, contactsIds } = simulatedPhone.models.contacts.selectors
  const { leaveIfDeleted } = simulatedPhone.models.contacts.actions
  for (const userId of contactsIds) if (contactById(userId)?._isUnlisted) leaveIfDeleted({ userId })
}

/** Picks one of a few people, so that each of them gets many events. */
const somebody = () => {
  const { world, anna } = simulatedPhone
  const others = [...world.users.values()].filter((user) => user !== anna && !user.blocked.has(anna.id))
  return pickRandom(others.slice(0, 12)) as User
}
const write = (sender: User, recipient: User) =>
  postMessage(simulatedPhone.world, sender, recipient, { tag: `${seededRandom()}`, text: `${seededRandom()}` })
const hear = () => write(somebody(), simulatedPhone.anna)
const beLiked = () => likeUser(simulatedPhone.world, somebody(), simulatedPhone.anna)
const takeBack = () => {
  const other = somebody()
  const message = pickRandom(messagesWith(other.id).slice(-3))
  if (message?.sender === other.id) removeMessageForBoth(simulatedPhone.world, other, simulatedPhone.anna, message)
}

/** Actions of other people, and of the user on another phone. */
const elsewhere: (() => unknown)[] = [
  ...[hear, hear, hear, hear, takeBack, takeBack, beLiked, beLiked],
  () => createMatch(simulatedPhone.world, simulatedPhone.anna, somebody()),
  () => write(simulatedPhone.anna, somebody()),
  () => deleteChat(simulatedPhone.world, simulatedPhone.anna, somebody().id),
  () => seededRandom() < 0.3 && blockUser(simulatedPhone.world, somebody(), simulatedPhone.anna),
]
const everywhere = [
  ...elsewhere,
  ...[see('message'), see('message'), see('message'), see('match'), see('like.user')],
  deleteChatHere,
  () => seededRandom() < 0.2 && deleteAccount(simulatedPhone.world, somebody()),
]
const live = async (deeds: typeof elsewhere, count: number) => {
  for (let left = count; left > 0; left -= 1) {
    await pickRandom(deeds)?.()
    await pass(seededRandom() * 400)
  }
}
const beOff = async () => {
  await simulatedPhone.turnOff()
  await live(elsewhere, 20)
  simulatedPhone.turnOn()
}
const beOffline = async () => {
  const end = line.outage()
  simulatedPhone.isOnline = false
  await live(everywhere, 10)
  simulatedPhone.isOnline = true
  end()
  simulatedPhone.readLists()
}

const eventsOnServer = (kind: Kind) =>
  getUserEvents(simulatedPhone.anna, kind)
    .map((event) => ({ ...event, userId: getOtherUserId(simulatedPhone.anna, event) }))
    .filter(({ userId, payload }) => simulatedPhone.world.users.has(userId) && !payload['text-id'])

const deleted = strings['deleted-message']

/** Returns the people in the server's list. Each has the newest text and the number of unread items. */
const onServer = (kind: Kind) => {
  const chats = eventsOnServer('message').map(({ userId }) => userId)
  return eventsOnServer(kind)
    .filter(({ userId }) => kind !== 'match' || !chats.includes(userId))
    .map(({ userId, payload, stack }) => [userId, payload.text ?? deleted, stack])
    .sort()
}
/**
 * Returns the people in the phone's list, with the same data as `onServer`. Leaves out people who have blocked the
 * user, because only the phone keeps their chats.
 */
const onPhone = (kind: Kind) => {
  const { people } = listOf(kind)
  return people.ids
    .filter((userId) => !simulatedPhone.world.users.get(userId)?.blocked.has(simulatedPhone.anna.id))
    .map((userId) => [userId, people.get(userId)?.payload?.text ?? deleted, people.get(userId)?.stack])
    .sort()
}
/** Returns the events that are read on the phone, but unread on the server. */
const unheard = () =>
  kinds.flatMap((kind) =>
    eventsOnServer(kind).filter(
      ({ userId, timestamp, stack }) => stack > 0 && Date.parse(timestamp) <= (seen.get(`${kind} ${userId}`) ?? 0),
    ),
  )

beforeEach(() => void vi.useFakeTimers({ now: 1_700_000_000_000 }))
afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

it('shows the same lists as the server after random actions and outages', async () => {
  for (const seed of createRandomTestSeeds(30)) {
    vi.setSystemTime(1_700_000_000_000)
    seen.clear()
    await simulatedPhone.begin(seed)
    for (let times = 0; times < 8; times += 1) {
      await live(everywhere, 8)
      await pickRandom([beOff, beOffline])?.()
    }
    line.calm()
    await pass(120_000)
    await beOff()
    await pass(10_000)
    openEndedChats()
    await pass(10_000)
    for (const kind of kinds) expect(onPhone(kind), `seed ${seed}`).toEqual(onServer(kind))
    expect(unheard(), `seed ${seed}`).toEqual([])

    await live(elsewhere, 20)
    await pass(20_000)
    for (const kind of kinds) expect(onPhone(kind), `seed ${seed}, live`).toEqual(onServer(kind))
    await simulatedPhone.turnOff()
    simulatedPhone.world.close()
    await pass(60_000) // lets delayed responses arrive before the next seed
  }
}, 1_200_000)
