import { delay as after, distinctUntilChanged, filter, map, Subscription } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { GCConnection } from '@/api/group-chat'
import { api } from '@/api/rest'
import { type ActionOutcome, outcomeOf } from '@/core/framework'
import { empty, initialLocalStorage, StorageKeys } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import {
  createRandomTestSeeds,
  pickRandom,
  seededRandom,
  simulatedServer,
} from '@/models/messages/testing/bad-connection'
import { simulateRestart } from '@/models/testing/simulate-restart'
import { ANNA_ID } from '../../../server/testing/client'
import {
  addGroupMessage,
  getVisibleGroupMessages,
  joinGroup,
  leaveGroup,
  sendGroupEvent,
  toGroupChatUserId,
} from '../../../server/world/groups'
import { openSession } from '../../../server/world/sessions'
import type { User } from '../../../server/world/user'
import type { Group, GroupMessage } from '../../../server/world/world-types'
import { createGroupChatsModel } from './create-group-chats-model'
import { badConnection, fetchUnreliably, randomDelay, UnreliableSocket } from './testing/bad-connection'

let model: ReturnType<typeof createGroupChatsModel>
let groupId = ''
let looking = Subscription.EMPTY
const pass = (time: number) => vi.advanceTimersByTimeAsync(time)

const groups = () => [...badConnection.world.groups.values()]
const annas = () => groups().filter(({ members }) => members.includes(ANNA_ID))
/** Returns a random group. Usually, this is the group whose chat is open. */
const someGroup = () =>
  badConnection.world.groups.get(seededRandom() < 0.6 ? groupId : '') ?? (pickRandom(groups()) as Group)

/** Opens a random chat. Like the chat screen, fetches the messages as soon as the user is in the group. */
const look = () => {
  looking.unsubscribe()
  groupId = pickRandom(annas())?._id ?? groupId
  const isMember$ = model.selectors.getGroupById$(groupId).pipe(map(Boolean), distinctUntilChanged())
  looking = isMember$.pipe(filter(Boolean), after(1)).subscribe(() => {
    model.actions.getNewMessages({ groupId, isInitial: true })
    model.actions.getGroupMembers({ groupId })
  })
}
const turnOn = () => {
  initialLocalStorage[StorageKeys.ApiGroupChatsHost] = 'chat.localhost:4000'
  model = createGroupChatsModel({ getCurrentUserId: () => ANNA_ID, fetchGroupChatNotificationStatus: () => {} })
  GCConnection.start()
}
const turnOff = async () => {
  looking.unsubscribe()
  GCConnection.stop()
  const isStored = simulateRestart()
  await pass(1000)
  await isStored
  model.dispose()
  signedInUserChanged$.next()
}

const shown = () => {
  const messages = model.store.groupChats.state.groupMessages.get(groupId)?.messages
  return model.selectors.messagesIds(groupId).flatMap((key) => messages?.get(key) ?? [])
}
const own = () => pickRandom(shown().filter(({ text }) => text.startsWith('mine')))

/** For each text that the user has sent: the outcome. Undefined while the message is being sent. */
const written = new Map<string, ActionOutcome | undefined>()
let count = 0
const write = async (meta = {}) => {
  const text = `mine ${++count}`
  if (!(groupId in model.selectors.groups)) return
  written.set(text, undefined)
  written.set(text, await outcomeOf(model.actions.sendMessage, { groupId, text, meta }))
}

/** A random member writes a message. This member may be the user, on another phone. */
const hear = () => {
  const group = someGroup()
  addGroupMessage(badConnection.world, group, { text: `${++count}`, senderId: pickRandom(group.members) ?? null })
}
const hearMany = () => {
  for (let left = seededRandom() * 100; left > 0; left -= 1) hear()
}
/** Changes a recent message, often the newest one on the phone. Skips messages that the phone is sending. */
const changeOne = (change: (group: Group, message: GroupMessage) => void) => () => {
  const group = someGroup()
  const isKnown = ({ text }: GroupMessage) => !text.startsWith('mine') || written.get(text) === 'done'
  const texts = group.messages.filter((message) => message.type === 'default' && isKnown(message))
  const lastKnown = model.selectors.getGroupById(group._id)?.lastMessage?.id
  const message = (seededRandom() < 0.5 && texts.find(({ _id }) => _id === lastKnown)) || pickRandom(texts.slice(-5))
  if (message) change(group, message)
}
const edit = changeOne(({ members }, message) => {
  message.text += ' edited'
  const updates = [{ messageId: message._id, changes: { text: message.text } }]
  sendGroupEvent(badConnection.world, members, 'event.messages.updated', { updates })
})
const remove = changeOne((group, message) => {
  group.messages = group.messages.filter((other) => other !== message)
  sendGroupEvent(badConnection.world, group.members, 'event.messages.removed', { messageIds: [message._id] })
})
const joinOrLeave = (userId: string) => {
  const group = someGroup()
  if (group.members.includes(userId)) leaveGroup(badConnection.world, group, userId)
  else joinGroup(badConnection.world, group, badConnection.world.users.get(userId) as User, 'Welcome!')
}
const meOrAnybody = () =>
  joinOrLeave(pickRandom([ANNA_ID, pickRandom([...badConnection.world.users.keys()]) ?? ANNA_ID]) ?? ANNA_ID)

/** Actions of other people, and of the user on another phone. */
const elsewhere = [hear, hear, hear, hear, hearMany, edit, edit, edit, remove, remove, remove, meOrAnybody, meOrAnybody]
const unheard = () => {
  for (let left = seededRandom() * 12; left > 0; left -= 1) pickRandom(elsewhere)?.()
}

const deeds: (() => unknown)[] = [
  ...elsewhere,
  ...[0, 0, 0, 0, 0].map(() => () => void write()),
  () => void write({ replyMessageId: pickRandom(shown())?.id }),
  () => {
    const { id: messageId, text } = own() ?? {}
    if (messageId) model.actions.editMessage({ groupId, messageId, text: `${text} corrected` })
  },
  () => model.actions.removeMessages({ groupId, messageIds: [own()?.id ?? []].flat() }),
  () => model.actions.getPreviousMessages({ groupId }),
  () => model.actions.joinGroup({ groupId: pickRandom(model.selectors.availableGroupsIds) ?? '' }),
  look,
  badConnection.loseSockets,
  async () => {
    badConnection.isOpen = false
    badConnection.loseSockets()
    unheard()
    await pass(seededRandom() * 9000)
    badConnection.isOpen = true
  },
  async () => {
    await turnOff()
    unheard()
    turnOn()
    look()
  },
]

const live = async () => {
  badConnection.isCalm = false
  for (let left = seededRandom() * 12; left > 0; left -= 1) {
    await pickRandom(deeds)?.()
    await pass(randomDelay())
  }
  badConnection.isCalm = true
  await pass(120_000)
}

const textsFor = (group: Group) => getVisibleGroupMessages(group, ANNA_ID).filter(({ type }) => type !== 'system')

const onPhone = () => {
  const { groups, membersOfGroup } = model.selectors
  const { membersIds = [], count } = membersOfGroup(groupId) ?? {}
  return {
    previews: Object.values(groups)
      .map(({ name, lastMessage }) => [name, lastMessage?.text])
      .sort(),
    chat: groupId in groups && { texts: shown().map(({ text }) => text), members: membersIds.toSorted(), count },
  }
}
/** Returns the same data as `onPhone`, but from the server. Leaves out older messages that the phone hasn't loaded. */
const onServer = () => {
  const group = annas().find(({ _id }) => _id === groupId)
  const first = model.selectors.groupsRequestFromNumber[groupId] ?? 0
  const texts = group && textsFor(group).flatMap(({ number, text }) => (number < first ? [] : text))
  return {
    previews: annas()
      .map((one) => [one.name, getVisibleGroupMessages(one, ANNA_ID).at(-1)?.text])
      .sort(),
    chat: group !== undefined && {
      texts: texts?.toReversed().slice(0, shown().length || 1),
      members: group.members.toSorted(),
      count: group.members.length,
    },
  }
}
/** Returns messages that the phone hides by mistake, although they were written after the user joined. */
const hiddenIn = (group: Group) => {
  const first = model.selectors.groupsRequestFromNumber[group._id] ?? 0
  const isJoining = ({ meta }: GroupMessage) => meta.addedMemberId === toGroupChatUserId(ANNA_ID)
  const joining = getVisibleGroupMessages(group, ANNA_ID).findLast(isJoining)?.number ?? 0
  return textsFor(group).filter(({ type, number }) => type === 'default' && number > joining && number < first)
}
/**
 * Returns the user's messages with a wrong outcome. For example, a message arrived twice, or arrived but counts as
 * failed.
 */
const mistaken = () => {
  const arrived = groups().flatMap(({ messages }) => messages.map(({ text }) => text))
  const countOf = (text: string) => arrived.filter((other) => other === text).length
  return [...written].filter(([text, outcome]) => !outcome || countOf(text) > (outcome === 'failed' ? 0 : 1))
}

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 })
  vi.stubGlobal('fetch', fetchUnreliably)
  vi.stubGlobal('WebSocket', UnreliableSocket)
  api.init('api.localhost:4000', 'Tovra')
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

it('shows the same groups, members and messages as the server after random actions and outages', async () => {
  for (const seed of createRandomTestSeeds(70)) {
    await empty()
    written.clear()
    vi.setSystemTime(1_700_000_000_000)
    simulatedServer.begin(seed)
    badConnection.begin()
    api.setCredentials({ userId: ANNA_ID, token: openSession(badConnection.world, ANNA_ID) })
    turnOn()
    await pass(3000)
    look()
    for (let times = 0; times < 20; times += 1) {
      await live()
      expect(onPhone(), `seed ${seed}`).toEqual(onServer())
      expect(annas().flatMap(hiddenIn), `seed ${seed}`).toEqual([])
      expect(mistaken(), `seed ${seed}`).toEqual([])
    }
    await turnOff()
    await pass(60_000) // lets delayed responses arrive before the next seed
  }
}, 1_200_000)
