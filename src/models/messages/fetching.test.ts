import { firstValueFrom, map, Subject } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { MessageReactionType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { testSession } from '@/models/testing/test-session'
import { BEN_ID } from '../../../server/testing/client'
import { messagesApi } from './messages-api'
import { chatOnServer, openChat, otherPerson, phone, waitUntil } from './testing/phone'

const inChat = { userId: BEN_ID }
const reading = { method: 'GET', path: /^\/dialogs\/messages/ }
/** As somebody does who scrolls to the beginning. */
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
  it('opens with one page and goes on where that ends, whatever was removed meanwhile', async () => {
    wsEvents.stop()
    benWrites(94)
    await openChat()
    expect(phone.texts).toEqual(chatOnServer.texts.slice(0, 30))
    expect(chatOnServer.pages).toEqual([0])

    for (let count = 0; count < 3; count += 1) otherPerson.removes()
    await readAll()
    expect(phone.texts).toEqual(chatOnServer.texts)
    expect(chatOnServer.pages.length).toBeLessThan(8)
  })

  it('has no holes after a break, even when catching up was broken off', async () => {
    await openChat()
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

    await openChat()
    expect(phone.texts).toEqual(chatOnServer.texts)
  })

  it('brings older ones also to those who ask while it opens', async () => {
    benWrites(94)
    await openChat()
    await sleep()
    testSession.backEnd.faults.delay(reading, 50)
    phone.model.actions.fetchMessages(inChat)
    phone.model.actions.fetchMessages({ ...inChat, omit: 30 })
    await waitUntil(() => expect(phone.texts).toEqual(chatOnServer.texts.slice(0, 59)))
    await waitUntil(() => expect(phone.model.selectors.isLoading(BEN_ID)).toBe(false))
  })

  it('shows at the next opening what the server has, also where an old message couldn’t be changed', async () => {
    benWrites(60)
    await openChat()
    await readAll()
    testSession.backEnd.faults.fail({ method: 'PATCH' }, 403, 1)
    const tag = phone.messages.findLast(({ outgoing }) => outgoing)?.tag ?? ''
    expect(await outcomeOf(phone.model.actions.editMessage, { ...inChat, tag, content: 'Never said' })).toBe('failed')
    expect(phone.texts).toContain('Never said')

    await outcomeOf(phone.model.actions.fetchMessages, inChat)
    await readAll()
    expect(phone.texts).toEqual(chatOnServer.texts)
  })

  it('never again shows in quotes what was deleted or edited', async () => {
    benWrites(60)
    await new Promise((passed) => setTimeout(passed, 5)) // what is written in the same moment can't be told apart
    const deleted = otherPerson.writes('Forget this')
    const edited = otherPerson.writes('See you at eight')
    const deletedUnheard = otherPerson.writes('And this')
    for (const message of [deleted, edited, deletedUnheard]) otherPerson.answers(message)
    const quotes = () => phone.messages.flatMap(({ meta }) => meta.replyMessage?.text ?? [])
    benWrites(20)
    await openChat()
    expect(quotes()).toEqual(['And this', 'See you at eight', 'Forget this'])

    otherPerson.removes(deleted)
    otherPerson.edits('See you at nine', edited)
    await waitUntil(() => expect(quotes()).toEqual(['And this', 'See you at nine', 'Deleted message']))
    await sleep()
    otherPerson.removes(deletedUnheard)
    await openChat()
    const now = ['Deleted message', 'See you at nine', 'Deleted message']
    await waitUntil(() => expect(quotes()).toEqual(now))

    await sleep()
    benWrites(12)
    await openChat()
    await sleep() // with neither the answers nor what they quote
    await openChat()
    expect(quotes()).toEqual([])
    phone.model.actions.fetchMessages({ ...inChat, omit: phone.messages.length })
    await waitUntil(() => expect(quotes()).toEqual(now))
  })

  it('keeps its messages when an answer says nothing of them', async () => {
    await openChat()
    const before = phone.texts
    const end = testSession.backEnd.faults.alter(reading, () => null)
    phone.model.actions.reloadMessages(inChat)
    await waitUntil(() => expect(chatOnServer.pages).toHaveLength(2))
    await new Promise((passed) => setTimeout(passed, 50))
    expect(phone.texts).toEqual(before)
    end()
  })

  it('shows what changed and went while nobody looked', async () => {
    await openChat()
    await sleep()
    otherPerson.edits('On second thought')
    otherPerson.reacts(chatOnServer.messages[1], 'fire')
    otherPerson.removes()
    await openChat()
    await waitUntil(() => expect(phone.texts).toEqual(chatOnServer.texts))
    expect(phone.messages[0]?.reactions).toEqual([{ reactionType: 'fire', ownerUserId: Number(BEN_ID) }])
  })
})

it('a message that is edited while its page is on the way says what it says now', async () => {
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

it('an event for a closed chat is added to its history', async () => {
  await openChat()
  await stored()
  phone.restart()
  otherPerson.writes('Still there?')
  await stored()
  expect(phone.texts).toEqual(chatOnServer.texts)
  expect(phone.dialog?.run.isWhole).toBe(false)
})

it('takes over the single value in which older versions kept all chats', async () => {
  await openChat()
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

it('a message that was stored in the place of another one isn’t shown there again', async () => {
  await openChat()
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
  await openChat()
  expect(phone.texts).toEqual(chatOnServer.texts)
})

describe('read marks', () => {
  const marks = () =>
    testSession.backEnd.requests
      .find({ method: 'PUT', path: /^\/dialogs\/messages/ })
      .map(({ path }) => path.split('/').at(-1))

  it('go one after another for what others wrote, and a refused one stops no other', async () => {
    await openChat()
    const unread = chatOnServer.messages.filter(({ sender, read }) => sender === BEN_ID && !read).map(({ id }) => id)
    expect(unread).toHaveLength(3)
    testSession.backEnd.faults.fail({ method: 'PUT', path: new RegExp(`${unread[1]}$`) }, 500, 1)
    expect(await outcomeOf(phone.model.actions.readAllUnreadMessages, inChat)).toBe('failed')
    expect(marks()).toEqual(unread)

    expect(await outcomeOf(phone.model.actions.readAllUnreadMessages, inChat)).toBe('done')
    expect(marks()).toEqual([...unread, unread[1]])
    expect(phone.messages.filter(({ read }) => read).map(({ sender }) => sender)).toEqual([BEN_ID, BEN_ID, BEN_ID])
  })

  it('of the other person reach what the user wrote', async () => {
    await openChat()
    otherPerson.reads()
    await waitUntil(() => expect(phone.messages.every(({ outgoing, read }) => read === outgoing)).toBe(true))
  })
})

it('a reaction belongs to whom it is from, and the last of quick ones counts', async () => {
  await openChat()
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

it('a deleted chat stays deleted, whatever still arrives for it', async () => {
  await openChat()
  await stored()
  testSession.backEnd.faults.delay(reading, 50)
  phone.model.actions.reloadMessages(inChat)
  phone.model.actions.removeMessages(inChat)
  await new Promise((passed) => setTimeout(passed, 400))
  expect(phone.dialog).toBeUndefined()
  expect(localStorage.getItem(`messages:${BEN_ID}`)).toBeNull()
})
