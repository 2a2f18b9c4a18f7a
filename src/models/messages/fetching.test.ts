import { firstValueFrom, map, Subject } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { MessageReactionType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { testSession } from '@/models/testing/test-session'
import { BEN_ID } from '../../../server/testing/client'
import { messagesApi } from './messages-api'
import { chatOnServer, openChatWithBen, otherPerson, phone, waitUntil } from './testing/phone'

const inChat = { userId: BEN_ID }
const reading = { method: 'GET', path: /^\/dialogs\/messages/ }
/** Fetches older pages until the whole chat is loaded. */
const readAll = async () => {
  const { selectors, actions } = phone.model
  while (!selectors.allMessagesLoaded(BEN_ID)) {
    await outcomeOf(actions.fetchMessages, { ...inChat, omit: phone.messages.length })
  }
}
const benWrites = (count: number) => {
  for (let number = 1; number <= count; number += 1) otherPerson.writes(`${chatOnServer.dialog.messages.length}`)
}
const stored = () =>
  waitUntil(() => expect(localStorage.getItem(`messages:${BEN_ID}`)).toContain(chatOnServer.messages[0]?.tag))
const sleep = async () => {
  await stored()
  phone.restart()
  wsEvents.stop()
}

describe('a long chat', () => {
  it('loads older pages without gaps, even after messages were removed', async () => {
    wsEvents.stop()
    benWrites(94)
    await openChatWithBen()
    expect(phone.texts).toEqual(chatOnServer.texts.slice(0, 30))
    expect(chatOnServer.pages).toEqual([0])

    for (let count = 0; count < 3; count += 1) otherPerson.removes()
    await readAll()
    expect(phone.texts).toEqual(chatOnServer.texts)
    expect(chatOnServer.pages.length).toBeLessThan(8)
  })

  it('has no gaps after the phone was offline', async () => {
    await openChatWithBen()
    await sleep()
    benWrites(95)
    const { faults } = testSession.backEnd
    const following = phone.model.store.messages$.subscribe(() => {
      if (phone.messages.length === 59) faults.silence(reading)
    })
    phone.model.actions.fetchMessages(inChat)
    await waitUntil(() => expect(phone.texts).toEqual(chatOnServer.texts.slice(0, 59)))
    following.unsubscribe()
    faults.clear()

    await openChatWithBen()
    expect(phone.texts).toEqual(chatOnServer.texts)
  })

  it('loads older messages if the user scrolls up while the chat is opening', async () => {
    benWrites(94)
    await openChatWithBen()
    await sleep()
    testSession.backEnd.faults.delay(reading, 50)
    phone.model.actions.fetchMessages(inChat)
    phone.model.actions.fetchMessages({ ...inChat, omit: 30 })
    await waitUntil(() => expect(phone.texts).toEqual(chatOnServer.texts.slice(0, 59)))
    await waitUntil(() => expect(phone.model.selectors.isLoading(BEN_ID)).toBe(false))
  })

  it('shows the old text of a message when the chat is opened again after a refused edit', async () => {
    benWrites(60)
    await openChatWithBen()
    await readAll()
    testSession.backEnd.faults.fail({ method: 'PATCH' }, 403, 1)
    const tag = phone.messages.findLast(({ outgoing }) => outgoing)?.tag ?? ''
    expect(await outcomeOf(phone.model.actions.editMessage, { ...inChat, tag, content: 'Never said' })).toBe('failed')
    expect(phone.texts).toContain('Never said')

    await outcomeOf(phone.model.actions.fetchMessages, inChat)
    await readAll()
    expect(phone.texts).toEqual(chatOnServer.texts)
  })

  it('updates its quotes when the quoted messages are edited or removed', async () => {
    benWrites(60)
    await new Promise((passed) => setTimeout(passed, 5)) // gives the next messages a later timestamp
    const deleted = otherPerson.writes('Forget this')
    const edited = otherPerson.writes('See you at eight')
    const deletedUnheard = otherPerson.writes('And this')
    for (const message of [deleted, edited, deletedUnheard]) otherPerson.answers(message)
    const quotes = () => phone.messages.flatMap(({ meta }) => meta.replyMessage?.text ?? [])
    benWrites(20)
    await openChatWithBen()
    expect(quotes()).toEqual(['And this', 'See you at eight', 'Forget this'])

    otherPerson.removes(deleted)
    otherPerson.edits('See you at nine', edited)
    await waitUntil(() => expect(quotes()).toEqual(['And this', 'See you at nine', 'Deleted message']))
    await sleep()
    otherPerson.removes(deletedUnheard)
    await openChatWithBen()
    const now = ['Deleted message', 'See you at nine', 'Deleted message']
    await waitUntil(() => expect(quotes()).toEqual(now))

    await sleep()
    benWrites(12)
    await openChatWithBen()
    await sleep() // after the restart, the phone has neither the replies nor the quoted messages
    await openChatWithBen()
    expect(quotes()).toEqual([])
    phone.model.actions.fetchMessages({ ...inChat, omit: phone.messages.length })
    await waitUntil(() => expect(quotes()).toEqual(now))
  })

  it('keeps its messages when the server’s response is null', async () => {
    await openChatWithBen()
    const before = phone.texts
    const end = testSession.backEnd.faults.alter(reading, () => null)
    phone.model.actions.reloadMessages(inChat)
    await waitUntil(() => expect(chatOnServer.pages).toHaveLength(2))
    await new Promise((passed) => setTimeout(passed, 50))
    expect(phone.texts).toEqual(before)
    end()
  })

  it('shows the edits, reactions and removals that happened while the phone was offline', async () => {
    await openChatWithBen()
    await sleep()
    otherPerson.edits('On second thought')
    otherPerson.reacts(chatOnServer.messages[1], 'fire')
    otherPerson.removes()
    await openChatWithBen()
    await waitUntil(() => expect(phone.texts).toEqual(chatOnServer.texts))
    expect(phone.messages[0]?.reactions).toEqual([{ reactionType: 'fire', ownerUserId: Number(BEN_ID) }])
  })
})

it('shows the new text of a message that was edited while its page was being fetched', async () => {
  const page = await firstValueFrom(messagesApi.apiGetMessages(testSession.userId, BEN_ID, 0))
  const arrive$ = new Subject<void>()
  const asking = vi.spyOn(messagesApi, 'apiGetMessages').mockReturnValueOnce(arrive$.pipe(map(() => page)))
  phone.restart()
  phone.model.actions.fetchMessages(inChat)
  await waitUntil(() => expect(asking).toHaveBeenCalled())
  otherPerson.edits('On second thought')
  await waitUntil(() => expect(phone.dialog?.changedTexts.size).toBe(1))
  arrive$.next()
  await waitUntil(() => expect(phone.texts).toEqual(chatOnServer.texts))
  asking.mockRestore()
})

it('adds a new message to the stored messages of a chat that isn’t open', async () => {
  await openChatWithBen()
  await stored()
  phone.restart()
  otherPerson.writes('Still there?')
  await stored()
  expect(phone.texts).toEqual(chatOnServer.texts)
  expect(phone.dialog?.run.hasNewest).toBe(false)
})

it('separates the chats that an older version has stored as one value', async () => {
  await openChatWithBen()
  await stored()
  const chat = JSON.parse(localStorage.getItem(`messages:${BEN_ID}`) ?? '')
  localStorage.clear()
  initialLocalStorage[StorageKeys.Messages] = { users: { [BEN_ID]: chat, ann: chat } }
  localStorage.setItem(StorageKeys.Messages, '…')

  phone.restart()
  otherPerson.writes('Still there?')
  await waitUntil(() => expect(localStorage.getItem(StorageKeys.Messages)).toBeNull())
  await stored()
  expect(JSON.parse(localStorage.getItem('messages:ann') ?? '')).toEqual(chat)
  expect(phone.texts).toEqual(chatOnServer.texts)
})

it('doesn’t show a forged message that an older version has stored', async () => {
  await openChatWithBen()
  await stored()
  const key = `messages:${BEN_ID}`
  const chat = JSON.parse(localStorage.getItem(key) ?? '')
  const { tag } = chatOnServer.messages.find(({ sender }) => sender === testSession.userId) ?? {}
  Object.assign(chat.messages[tag ?? ''], {
    sender: BEN_ID,
    recipient: testSession.userId,
    outgoing: false,
    content: 'Forged',
  })
  localStorage.setItem(key, JSON.stringify(chat))

  phone.restart()
  testSession.backEnd.faults.silence(reading)
  phone.model.actions.fetchMessages(inChat)
  await waitUntil(() => expect(phone.texts).toHaveLength(chatOnServer.texts.length - 1))
  expect(phone.texts).not.toContain('Forged')
  testSession.backEnd.faults.clear()
  await openChatWithBen()
  expect(phone.texts).toEqual(chatOnServer.texts)
})

describe('read receipts', () => {
  const marks = () =>
    testSession.backEnd.requests
      .find({ method: 'PUT', path: /^\/dialogs\/messages/ })
      .map(({ path }) => path.split('/').at(-1))

  it('are sent for all unread messages, even if one request fails', async () => {
    await openChatWithBen()
    const unread = chatOnServer.messages.filter(({ sender, read }) => sender === BEN_ID && !read).map(({ id }) => id)
    expect(unread).toHaveLength(3)
    testSession.backEnd.faults.fail({ method: 'PUT', path: new RegExp(`${unread[1]}$`) }, 500, 1)
    expect(await outcomeOf(phone.model.actions.readAllUnreadMessages, inChat)).toBe('failed')
    expect(marks()).toEqual(unread)

    expect(await outcomeOf(phone.model.actions.readAllUnreadMessages, inChat)).toBe('done')
    expect(marks()).toEqual([...unread, unread[1]])
    expect(phone.messages.filter(({ read }) => read).map(({ sender }) => sender)).toEqual([BEN_ID, BEN_ID, BEN_ID])
  })

  it('appear on the user’s messages when the other person has read them', async () => {
    await openChatWithBen()
    otherPerson.reads()
    await waitUntil(() => expect(phone.messages.every(({ outgoing, read }) => read === outgoing)).toBe(true))
  })
})

it('keeps only the newest of several quick reactions to a message', async () => {
  await openChatWithBen()
  const [asked, own] = phone.messages
  otherPerson.reacts(chatOnServer.messages[1], 'fire')
  for (const type of [MessageReactionType.skull, MessageReactionType.redHeart]) {
    phone.model.actions.addMessageReaction({ ...inChat, tag: asked?.tag ?? '', reactionTypes: [type] })
  }
  const mine = [{ reactionType: 'redHeart', ownerUserId: Number(testSession.userId) }]
  await waitUntil(() => expect(chatOnServer.messages[0]?.reactions).toEqual(mine))
  await waitUntil(() =>
    expect(phone.messages.map(({ reactions }) => reactions).slice(0, 2)).toEqual([
      mine,
      [{ reactionType: 'fire', ownerUserId: Number(BEN_ID) }],
    ]),
  )
  expect(own?.outgoing).toBe(true)
})

it('a deleted chat stays deleted when the response to an earlier request arrives', async () => {
  await openChatWithBen()
  await stored()
  testSession.backEnd.faults.delay(reading, 50)
  phone.model.actions.reloadMessages(inChat)
  phone.model.actions.removeMessages(inChat)
  await new Promise((passed) => setTimeout(passed, 400))
  expect(phone.dialog).toBeUndefined()
  expect(localStorage.getItem(`messages:${BEN_ID}`)).toBeNull()
})
