import { concat, last, switchMap, throwError, timer } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { MessageType, UserEventType } from '@/core/enums'
import { LoadState, outcomeOf } from '@/core/framework'
import { deleteAccount } from '../../../server/world/accounts'
import {
  deleteChat,
  editMessage,
  postMessage,
  removeMessageForBoth,
  removeMessageForMe,
} from '../../../server/world/chat'
import { getOneToOneChat } from '../../../server/world/one-to-one-chats'
import { blockUser } from '../../../server/world/relations'
import type { User } from '../../../server/world/user'
import { findUserEvent } from '../../../server/world/user-events'
import type { Message } from '../../../server/world/world-types'
import { createMessagesModel } from '../messages/create-messages-model'
import { createPeopleApi } from '../people/people-api'
import { simulateRestart } from '../testing/simulate-restart'
import { testSession } from '../testing/test-session'
import { createContactsModel } from './create-contacts-model'

let contacts: ReturnType<typeof createContactsModel>
let messages: ReturnType<typeof createMessagesModel>
const { getCurrentUserId } = testSession
const partners = {
  getCurrentUserId,
  removeMatch: vi.fn(),
  relistMatch: vi.fn(),
  removeMessages: vi.fn((payload: { userId: string }) => messages.actions.removeMessages(payload)),
  readMessages: (payload: { userId: string }) => outcomeOf(messages.actions.catchUp, payload),
  hasMessages: (userId: string) => messages.selectors.hasMessages(userId),
}

beforeEach(async () => {
  vi.clearAllMocks()
  contacts = createContactsModel(partners)
  messages = createMessagesModel({ getCurrentUserId, getCurrentUserName: () => '', getKnownTotemsIds: () => null })
  wsEvents.start(testSession.userId)
  await outcomeOf(contacts.actions.fetchContacts, undefined)
})
afterEach(() => {
  wsEvents.stop()
  contacts.dispose()
  messages.dispose()
})

const chatWith = (name: string) => contacts.selectors.contactById(testSession.person(name).id)

it('lists the chats, but no matches without messages', () => {
  expect(contacts.selectors).toMatchObject({ loadState: LoadState.Fulfilled, contactsIds: { length: 3 } })
  expect(chatWith('Noor')?.payload?.['text-id']).toBe('match-added')
  expect(partners.removeMatch).not.toHaveBeenCalledWith({ userId: testSession.person('Noor').id })
  expect(partners.removeMatch).toHaveBeenCalledWith({ userId: testSession.person('Ben').id })
})

/** Changes the newest message of a chat. */
type Change = (me: User, other: User, message: Message) => void

it.each<[string, Change, string]>([
  [
    'was edited',
    (me, other, message) => editMessage(testSession.backEnd.world, me, other, message, 'Pizza?', {}),
    'Pizza?',
  ],
  [
    'was removed',
    (me, other, message) => removeMessageForBoth(testSession.backEnd.world, me, other, message),
    'What are you cooking tonight?',
  ],
  [
    'was removed for the user alone',
    (me, other, message) => removeMessageForMe(testSession.backEnd.world, me, other, message),
    'What are you cooking tonight?',
  ],
])('shows the right text for a chat after its newest message %s', async (_, change, text) => {
  const [anna, ben] = [testSession.person('Anna'), testSession.person('Ben')]
  const last = getOneToOneChat(testSession.backEnd.world, anna.id, ben.id).messages.at(-1)
  if (!last) throw new Error('There is no message')
  change(anna, ben, last)
  await vi.waitFor(() => expect(chatWith('Ben')?.payload?.text).toBe(text))
})

it('moves a chat to the top when a new message arrives', async () => {
  const [anna, maya] = [testSession.person('Anna'), testSession.person('Maya')]
  const { unreadMessages } = contacts.selectors
  postMessage(testSession.backEnd.world, maya, anna, { tag: 'next', text: 'And the dog?' })
  await vi.waitFor(() => expect(chatWith('Maya')?.payload?.text).toBe('And the dog?'))
  expect(contacts.selectors.contactsIds[0]).toBe(maya.id)
  expect(contacts.selectors.unreadMessages).toBe(unreadMessages + 1)
})

it('no longer counts an unread message after its sender has removed it', async () => {
  const [anna, ben] = [testSession.person('Anna'), testSession.person('Ben')]
  const before = chatWith('Ben')?.stack ?? 0
  const written = ['Oops', 'Wrong chat'].map((text) =>
    postMessage(testSession.backEnd.world, ben, anna, { tag: text, text }),
  )
  await vi.waitFor(() => expect(chatWith('Ben')?.stack).toBe(before + 2))
  for (const [index, message] of written.entries()) {
    removeMessageForBoth(testSession.backEnd.world, ben, anna, message)
    await vi.waitFor(() => expect(chatWith('Ben')?.stack).toBe(before + 1 - index))
  }
})

it('doesn’t show a removed message when a new chat appears', async () => {
  const [anna, zoe] = [testSession.person('Anna'), testSession.person('Zoë')]
  const profile = { path: `/users/${zoe.id}` }
  testSession.backEnd.faults.delay(profile, 100)
  const message = postMessage(testSession.backEnd.world, zoe, anna, { tag: 'oops', text: 'Oops' })
  await vi.waitFor(() => expect(testSession.backEnd.requests.find(profile)).toHaveLength(1))
  removeMessageForBoth(testSession.backEnd.world, zoe, anna, message)
  await new Promise((passed) => setTimeout(passed, 200))
  expect(chatWith('Zoë')?.payload?.text).toBeUndefined()
})

it.each([
  ['stays read after a restart', false],
  ['is unread again after a newer message', true],
])('if marking a chat as read fails on the server, the chat %s', async (_, hasNews) => {
  const [anna, ben] = [testSession.person('Anna'), testSession.person('Ben')]
  const write = (text: string) => postMessage(testSession.backEnd.world, ben, anna, { tag: text, text })
  write('Hungry?')
  await vi.waitFor(() => expect(chatWith('Ben')?.payload?.text).toBe('Hungry?'))
  testSession.backEnd.faults.fail({ method: 'PUT' }, 500, 1)
  expect(await outcomeOf(contacts.actions.markAsRead, { userId: ben.id })).toBe('failed')
  wsEvents.stop()
  if (hasNews) write('I am.')

  await simulateRestart()
  contacts.dispose()
  contacts = createContactsModel(partners)
  await outcomeOf(contacts.actions.fetchContacts, undefined)
  expect(chatWith('Ben')?.stale).toBe(!hasNews)
  await vi.waitFor(() => expect(findUserEvent(anna, ben.id, 'message')?.stale).toBe(!hasNews))
})

it('shows the newest message of a chat that the user opens during a fetch', async () => {
  const [anna, maya] = [testSession.person('Anna'), testSession.person('Maya')]
  wsEvents.stop()
  postMessage(testSession.backEnd.world, maya, anna, { tag: 'news', text: 'Look up!' })
  const goOn = testSession.backEnd.faults.hold({ method: 'PUT' })
  const reading = outcomeOf(contacts.actions.markAsRead, { userId: maya.id })
  await outcomeOf(contacts.actions.fetchContacts, undefined)
  goOn()
  await reading
  expect(chatWith('Maya')?.payload?.text).toBe('Look up!')
})

it('deletes several chats at the same time', async () => {
  const ids = [testSession.person('Ben').id, testSession.person('Maya').id]
  const outcomes = ids.map((userId) => outcomeOf(contacts.actions.deleteContact, { userId }))
  expect(contacts.selectors.contactsIds).toHaveLength(1)
  expect(await Promise.all(outcomes)).toEqual(['done', 'done'])
  expect(partners.removeMessages.mock.calls).toEqual(expect.arrayContaining(ids.map((userId) => [{ userId }])))
  expect(testSession.backEnd.requests.find({ method: 'DELETE' })).toHaveLength(2)
})

it('doesn’t show a deleted chat again while the server still lists it', async () => {
  testSession.backEnd.faults.delay({ method: 'DELETE' }, 100)
  const deleting = outcomeOf(contacts.actions.deleteContact, { userId: testSession.person('Ben').id })
  await outcomeOf(contacts.actions.fetchContacts, undefined)
  await deleting
  expect(chatWith('Ben')).toBeUndefined()
})

it('restores a chat if the server can’t delete it', async () => {
  const [ben, maya] = [testSession.person('Ben').id, testSession.person('Maya').id]
  testSession.backEnd.faults.fail({ method: 'DELETE' }, 500, 1)
  expect(await outcomeOf(contacts.actions.deleteContact, { userId: ben })).toBe('failed')
  testSession.backEnd.faults.fail({ method: 'DELETE' }, 404, 1)
  expect(await outcomeOf(contacts.actions.deleteContact, { userId: maya })).toBe('done')
  expect(contacts.selectors.contactsIds).toContain(ben)
  expect(contacts.selectors.contactsIds).not.toContain(maya)
  expect(partners.removeMessages.mock.calls).toEqual([[{ userId: maya }]])
})

describe('a chat deleted on another phone', () => {
  const mayaWrites = () =>
    postMessage(testSession.backEnd.world, testSession.person('Maya'), testSession.person('Anna'), {
      tag: 'next',
      text: 'And now?',
    })
  const isDeleted = () =>
    deleteChat(testSession.backEnd.world, testSession.person('Anna'), testSession.person('Maya').id)

  it('disappears until a new message arrives', async () => {
    isDeleted()
    await vi.waitFor(() => expect(chatWith('Maya')).toBeUndefined())
    mayaWrites()
    await vi.waitFor(() => expect(chatWith('Maya')?.payload?.text).toBe('And now?'))
  })

  it('disappears with the next fetch if this phone was offline', async () => {
    wsEvents.stop()
    isDeleted()
    await outcomeOf(contacts.actions.fetchContacts, undefined)
    await vi.waitFor(() => expect(chatWith('Maya')).toBeUndefined())
    expect(chatWith('Ben')).toBeDefined()
  })

  it('differs from a chat with a person who has blocked the user', async () => {
    wsEvents.stop()
    blockUser(testSession.backEnd.world, testSession.person('Maya'), testSession.person('Anna'))
    const questions = () => testSession.backEnd.requests.find({ path: /^\/dialogs\/messages/ })
    for (let start = 0; start < 3; start += 1) {
      await outcomeOf(contacts.actions.fetchContacts, undefined)
      await vi.waitFor(() => expect(questions()).toHaveLength(1))
      await new Promise((passed) => setTimeout(passed, 50))
    }
    expect(questions()).toHaveLength(1)
    expect(chatWith('Maya')).toBeDefined()
  })

  it('stays while it contains an unsent message', async () => {
    const { id: userId } = testSession.person('Maya')
    testSession.backEnd.faults.silence({ method: 'POST', path: /^\/dialogs/ })
    messages.actions.sendMessage({ userId, message: { type: MessageType.Text, content: 'On my way' } })
    isDeleted()
    await vi.waitFor(() => expect(testSession.backEnd.requests.find({ path: /^\/dialogs\/messages/ })).not.toEqual([]))
    await new Promise((passed) => setTimeout(passed, 300))
    expect(chatWith('Maya')).toBeDefined()
  })
})

describe('a chat with a person whose account was deleted', () => {
  const readList = () => outcomeOf(contacts.actions.fetchContacts, undefined)

  it.each([
    ['the list is fetched', readList],
    ['the user opens the chat', (userId: string) => outcomeOf(contacts.actions.leaveIfDeleted, { userId })],
  ])('is removed when %s', async (_, notice) => {
    const maya = testSession.person('Maya')
    await outcomeOf(messages.actions.fetchMessages, { userId: maya.id })
    expect(messages.selectors.messagesIds(maya.id)).not.toEqual([])
    partners.removeMatch.mockClear()
    deleteAccount(testSession.backEnd.world, maya)
    await notice(maya.id)
    await vi.waitFor(() => expect(contacts.selectors.contactsIds).not.toContain(maya.id))
    expect(messages.selectors.messagesIds(maya.id)).toEqual([])
    expect(partners.removeMatch).toHaveBeenCalledWith({ userId: maya.id })
  })

  it('stays until the server confirms the deletion', async () => {
    const [ben, maya] = [testSession.person('Ben'), testSession.person('Maya')]
    const end = testSession.backEnd.faults.fail({ path: `/users/${ben.id}` }, 500)
    for (const user of [ben, maya]) deleteAccount(testSession.backEnd.world, user)
    await readList()
    await vi.waitFor(() => expect(contacts.selectors.contactsIds).not.toContain(maya.id))
    expect(contacts.selectors.contactsIds).toContain(ben.id)
    end()
    await readList()
    await vi.waitFor(() => expect(contacts.selectors.contactsIds).not.toContain(ben.id))
  })
})

it('deletes a chat even if a new message arrives at the same time', async () => {
  const [anna, maya] = [testSession.person('Anna'), testSession.person('Maya')]
  testSession.backEnd.faults.delay({ method: 'DELETE' }, 200)
  const deleting = outcomeOf(contacts.actions.deleteContact, { userId: maya.id })
  postMessage(testSession.backEnd.world, maya, anna, { tag: 'late', text: 'And the dog?' })
  await vi.waitFor(() => expect(chatWith('Maya')).toBeDefined())
  await deleting
  await vi.waitFor(() => expect(chatWith('Maya')).toBeUndefined())
})

it('doesn’t restore a deleted chat if only the server’s response was lost', async () => {
  contacts.dispose()
  const api = createPeopleApi(UserEventType.Contact)
  const lost$ = timer(200).pipe(switchMap(() => throwError(() => new Error('lost'))))
  contacts = createContactsModel(partners, {
    ...api,
    apiDelete: (...chat) => concat(api.apiDelete(...chat), lost$).pipe(last()),
  })
  expect(await outcomeOf(contacts.actions.deleteContact, { userId: testSession.person('Maya').id })).toBe('done')
  expect(chatWith('Maya')).toBeUndefined()
})

it('keeps a chat after the user has blocked the other person', async () => {
  const [anna, maya] = [testSession.person('Anna'), testSession.person('Maya')]
  blockUser(testSession.backEnd.world, anna, maya)
  await vi.waitFor(() => expect(chatWith('Maya')?.['event-id']).toBe(''))
  expect(await outcomeOf(contacts.actions.markAsRead, { userId: maya.id })).toBe('done')
  expect(chatWith('Maya')?.stack).toBe(0)
  await vi.waitFor(() => expect(messages.selectors.messagesIds(maya.id)).not.toEqual([]))
  expect(await outcomeOf(contacts.actions.deleteContact, { userId: maya.id })).toBe('done')
  expect(chatWith('Maya')).toBeUndefined()
  expect(testSession.backEnd.requests.find({ path: /events\/m-/ })).toEqual([])
})
