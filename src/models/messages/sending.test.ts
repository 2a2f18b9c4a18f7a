import { beforeEach, describe, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { shortenRetryPauses } from '@/api/testing/shorten-retry-pauses'
import { ApiMessageDeliveryStatus, MessageType } from '@/core/enums'
import { load } from '@/core/storage'
import { testSession } from '@/models/testing/test-session'
import { BEN_ID } from '../../../server/testing/client'
import { MessagesError } from './messages-error'
import { chatOnServer, openChatWithBen, otherPerson, phone, waitUntil } from './testing/phone'

const { Unknown, Delivered } = ApiMessageDeliveryStatus
const { SendMessageFailed, UploadFailed, PaymentRequired } = MessagesError
const posting = { method: 'POST', path: /^\/dialogs\/messages/ }
const uploading = { method: 'POST', path: /^\/dialogs\/usermedia/ }
const picture = { uri: 'data:image/jpeg;base64,aGk=', type: 'image/jpeg', fileName: 'cat.jpg', aspectRatio: 0.75 }

const shown = () => new Promise(setImmediate)
const arrived = async () => {
  await shown()
  await waitUntil(() => {
    expect(phone.texts).toEqual(chatOnServer.texts)
    expect(phone.messages.every(({ status }) => status === Delivered)).toBe(true)
  })
}
const failed = (error: MessagesError) => waitUntil(() => expect(phone.errors).toEqual([error]))
const resend = () => {
  const [message] = phone.messages
  if (message) phone.model.actions.resendMessage({ userId: BEN_ID, message })
}
const sendPhoto = () =>
  phone.model.actions.sendMedia({ userId: BEN_ID, message: { type: MessageType.Photo, content: picture } })

beforeEach(openChatWithBen)

it('shows and stores a new message before sending it', async () => {
  testSession.backEnd.faults.delay(posting, 100)
  phone.write('Hello')
  await Promise.resolve()
  expect(phone.messages[0]).toMatchObject({ content: 'Hello', status: Unknown, outgoing: true })
  await waitUntil(() => expect(chatOnServer.posts).toHaveLength(1))
  expect(localStorage.getItem(`messages:${BEN_ID}`)).toContain('Hello')
  await arrived()
  expect(phone.texts.filter((text) => text === 'Hello')).toHaveLength(1)
})

it('stores a new message even if the application goes to the background at once', async () => {
  vi.stubGlobal('requestAnimationFrame', () => 0) // renders no frame, as in the background
  phone.write('Bye')
  await shown()
  await load('') // waits until everything is stored
  vi.unstubAllGlobals()
  expect(localStorage.getItem(`messages:${BEN_ID}`)).toContain('Bye')
})

it('keeps the order of several new messages', async () => {
  testSession.backEnd.faults.delay(posting, 50)
  for (const text of ['one', 'two', 'three']) phone.write(text)
  otherPerson.writes('Hey')
  await waitUntil(() => expect(phone.texts.slice(0, 4)).toEqual(['three', 'two', 'one', 'Hey']))
  await arrived()
  expect(chatOnServer.texts.slice(0, 4)).toEqual(['three', 'two', 'one', 'Hey'])
})

it('updates the quote in a reply when the quoted message is edited or removed', async () => {
  const [asked] = phone.messages
  phone.write('Very', { username: 'Ben', replyMessageTag: asked?.tag })
  await arrived()
  const quote = () => phone.messages[0]?.meta.replyMessage
  expect(chatOnServer.posts).toMatchObject([
    { meta: { replyMessage: { userName: 'Ben', text: 'Depends. Are you hungry?' } } },
  ])
  otherPerson.edits('Are you thirsty?')
  await waitUntil(() => expect(quote()?.text).toBe('Are you thirsty?'))
  otherPerson.removes()
  await waitUntil(() => expect(quote()?.text).toBe('Deleted message'))
})

describe('if sending a message fails', () => {
  const meta = { sticker: 'rainbow/hi.png' }

  it.each([
    {
      what: 'a sticker',
      write: () =>
        phone.write('Sent a sticker', { message: { type: MessageType.Text, content: 'Sent a sticker', meta } }),
      fault: posting,
      error: SendMessageFailed,
      body: { text: 'Sent a sticker', meta },
    },
    {
      what: 'a photo whose upload failed',
      write: sendPhoto,
      fault: uploading,
      error: UploadFailed,
      body: { text: '', reference: expect.stringContaining('photo:///'), meta: { media: { aspectRatio: 0.75 } } },
    },
    {
      what: 'a photo that was uploaded',
      write: sendPhoto,
      fault: posting,
      error: SendMessageFailed,
      body: { text: '', reference: expect.stringContaining('photo:///'), meta: { media: { aspectRatio: 0.75 } } },
    },
  ])('the user can send the message again after a restart: $what', async (example) => {
    testSession.backEnd.faults.fail(example.fault, 500, 1)
    example.write()
    await failed(example.error)
    await waitUntil(() => expect(localStorage.getItem(`messages:${BEN_ID}`)).toContain('"status":3'))
    phone.restart()
    await openChatWithBen()
    await failed(example.error)

    resend()
    resend()
    await arrived()
    expect(phone.errors).toEqual([])
    expect(chatOnServer.posts.at(-1)).toEqual({ tag: phone.messages[0]?.tag, instant: 1, ...example.body })
    expect(testSession.backEnd.requests.find(uploading).length).toBeLessThan(3)
  })

  it('the message counts as sent if only the response was lost', async () => {
    testSession.backEnd.faults.loseAnswer(posting)
    phone.write('Hello')
    await arrived()
    expect(phone.errors).toEqual([])
  })

  it('the user can send the message again if the application was closed', async () => {
    const { faults } = testSession.backEnd
    const end = faults.silence(posting)
    phone.write('lost')
    await waitUntil(() => expect(chatOnServer.posts).toHaveLength(1))
    end()
    phone.restart()
    wsEvents.stop()
    faults.loseAnswer(posting)
    phone.write('heard')
    await waitUntil(() => expect(chatOnServer.texts[0]).toBe('heard'))
    faults.clear()

    phone.restart()
    await openChatWithBen()
    await waitUntil(() => expect(phone.texts.slice(0, 2)).toEqual(['lost', 'heard']))
    await failed(SendMessageFailed)
    wsEvents.start(testSession.userId)
    resend()
    await arrived()
  })

  it('the user can send the message again after getting an invite', async () => {
    const { world } = testSession.backEnd
    const [stranger] = [...world.users.values()].filter(({ name }) => name === 'Mateo')
    const anna = world.users.get(testSession.userId)
    if (!stranger || !anna) throw new Error('Somebody is missing')
    anna.invites = 0
    world.groups.clear()
    const inChat = { userId: stranger.id }
    const newest = () => {
      const { users } = phone.model.store.messages.state
      return users.get(stranger.id)?.messages.get(phone.model.selectors.messagesIds(stranger.id)[0] ?? '')
    }
    phone.model.actions.sendGif({ ...inChat, message: { content: 'gifs.example.org/hi.gif' } })
    await waitUntil(() => expect(phone.model.selectors.error).toBe(PaymentRequired))
    expect(Object.values(phone.model.selectors.errorsByMessageTag(stranger.id))).toEqual([
      { errorType: PaymentRequired },
    ])

    anna.invites = 1
    const message = newest()
    if (message) phone.model.actions.resendMessage({ ...inChat, message })
    phone.model.actions.reloadMessages(inChat)
    await waitUntil(() => expect(newest()?.status).toBe(Delivered))
    const [first, second] = chatOnServer.posts
    expect(second).toEqual(first)
    expect(newest()?.meta.reference).toBe('giphy://gifs.example.org/hi.gif')
  })

  it('the user can delete the message, also on the server', async () => {
    otherPerson.blocks()
    phone.write('Hello?')
    await failed(SendMessageFailed)
    const [refused] = phone.messages
    phone.model.actions.removeMessage({ userId: BEN_ID, tag: refused?.tag ?? '', removeForMe: true, localRemove: true })
    await waitUntil(() => expect(chatOnServer.texts).not.toContain('Hello?'))
    expect(phone.errors).toEqual([])
  })
})

it('retries an edit until the server accepts it', async () => {
  shortenRetryPauses()
  const changing = { method: 'PATCH' }
  testSession.backEnd.faults.fail(changing, 503, 2)
  const tag = phone.messages.find(({ outgoing }) => outgoing)?.tag ?? ''
  for (const content of ['Hm', 'Soup']) phone.model.actions.editMessage({ userId: BEN_ID, tag, content })
  await waitUntil(() => expect(chatOnServer.texts).toContain('Soup'))
  expect(testSession.backEnd.requests.find(changing)).toHaveLength(3)
})

it('sends unconfirmed edits and removals after a restart', async () => {
  const changing = { path: /^\/dialogs\/messages\/[^/]+\/./ }
  const end = testSession.backEnd.faults.silence(changing)
  const [edited, removed] = phone.messages.filter(({ outgoing }) => outgoing)
  phone.model.actions.editMessage({ userId: BEN_ID, tag: edited?.tag ?? '', content: 'Soup' })
  phone.model.actions.removeMessage({ userId: BEN_ID, tag: removed?.tag ?? '' })
  await waitUntil(() => expect(testSession.backEnd.requests.find(changing)).toHaveLength(2))
  end()
  phone.restart()
  await openChatWithBen()
  expect(phone.texts).toContain('Soup')
  expect(phone.texts).not.toContain(removed?.content)
  expect(chatOnServer.texts).toContain(removed?.content)

  phone.model.actions.deliverChanges()
  await waitUntil(() => expect(chatOnServer.texts).toEqual(phone.texts))
  expect(chatOnServer.texts).toContain('Soup')
  // The stored changes are deleted after the server has responded.
  await waitUntil(() => expect(localStorage.getItem('messages/changes/0')).toBeNull())
  phone.restart()
  phone.model.actions.deliverChanges()
  await openChatWithBen()
  expect(testSession.backEnd.requests.find(changing)).toHaveLength(4)
})

describe('while a message is being sent', () => {
  beforeEach(async () => {
    testSession.backEnd.faults.delay(posting, 80)
    phone.write('Hello')
    await waitUntil(() => expect(chatOnServer.posts).toHaveLength(1))
  })
  const inChat = () => ({ userId: BEN_ID, tag: phone.messages[0]?.tag ?? '' })

  it('the user can edit the message', async () => {
    phone.model.actions.editMessage({ ...inChat(), content: 'Hallo' })
    await shown()
    expect(phone.texts[0]).toBe('Hallo')
    await waitUntil(() => expect(chatOnServer.texts[0]).toBe('Hallo'))
    await arrived()
  })

  it('the user can reply to the message', async () => {
    const asked = inChat()
    phone.write('Anybody?', { username: 'Ben', replyMessageTag: asked.tag })
    await shown()
    phone.model.actions.editMessage({ ...asked, content: 'Hallo' })
    await arrived()
    phone.model.actions.removeMessage(asked)
    await waitUntil(() => expect(phone.messages[0]?.meta.replyMessage?.text).toBe('Deleted message'))
  })

  it('the user can remove the message, also from the server', async () => {
    phone.model.actions.removeMessage(inChat())
    await shown()
    expect(phone.texts).not.toContain('Hello')
    await waitUntil(() => expect(testSession.backEnd.requests.find({ method: 'DELETE' })).toHaveLength(1))
    await arrived()
  })

  it('a sign-out cancels all requests and deletes the stored messages', async () => {
    phone.write('second') // waits for the response to the first message
    testSession.backEnd.faults.silence({ method: 'PATCH' })
    const tag = phone.messages.findLast(({ outgoing }) => outgoing)?.tag ?? ''
    phone.model.actions.editMessage({ userId: BEN_ID, tag, content: 'Soup' })
    await shown()
    testSession.signOut()
    await new Promise((passed) => setTimeout(passed, 400))
    expect(phone.model.store.messages.state.users.size).toBe(0)
    expect(Object.keys(localStorage).filter((key) => /^messages[:/]/.test(key))).toEqual([])
    expect(chatOnServer.posts).toHaveLength(1)
  })
})
