import { afterEach, describe, expect, it, vi } from 'vitest'
import { GCConnection, JSONRPCMethods } from '@/api/group-chat'
import { outcomeOf } from '@/core/framework'
import { testSession } from '@/models/testing/test-session'
import { GroupChatsError } from './group-chats-error'
import { groupOnServer, phone, waitUntil } from './testing/phone'

const posting = { method: 'POST', path: '/groupmessages' }
const write = (text: string, meta = {}) =>
  outcomeOf(phone.model.actions.sendMessage, { groupId: phone.group._id, text, meta })
const errorType = () => phone.model.selectors.error?.type

afterEach(() => void vi.useRealTimers())

describe('a text message', () => {
  it('appears at once, and only once', async () => {
    await phone.open()
    testSession.backEnd.faults.delay(posting, 50)
    const texts = ['Me!', 'Me!', 'Count me in']
    const sent = texts.map((text) => write(text))
    await waitUntil(() => expect(phone.texts.slice(0, 3)).toEqual(texts.toReversed()))
    const keys = phone.model.selectors.messagesIds(phone.group._id).slice(0, 3)
    groupOnServer.write('Who else?')
    await waitUntil(() => expect(phone.texts[3]).toBe('Who else?'))

    expect(await Promise.all(sent)).toEqual(['done', 'done', 'done'])
    await waitUntil(() => expect(phone.texts).toEqual(groupOnServer.texts))
    expect(phone.model.selectors.messagesIds(phone.group._id).slice(0, 3)).toEqual(keys)
    expect(phone.messages.some(({ _isUnsent }) => _isUnsent)).toBe(false)
  })

  it('is sent after the message that it quotes', async () => {
    await phone.open()
    testSession.backEnd.faults.delay(posting, 50)
    const asked = write('Anybody?')
    await waitUntil(() => expect(phone.texts[0]).toBe('Anybody?'))
    await Promise.all([asked, write('Nobody', { replyMessageId: phone.messages[0]?.id })])
    const [answer, sent] = phone.messages
    expect(answer?.meta).toMatchObject({ replyMessageId: sent?.id, replyMessage: { text: 'Anybody?' } })
  })

  it.each([
    {
      name: 'moderation refuses it',
      fail: () => testSession.backEnd.faults.fail(posting, 406, 1),
      type: 'ExplicitContent',
    },
    {
      name: 'the server responds with an error',
      fail: () => testSession.backEnd.faults.fail(posting, 500, 1),
      type: 'Unknown',
    },
    { name: 'the response has no result', fail: () => (phone.group.members = []), type: 'Unknown' },
  ])('disappears from the chat when $name', async ({ fail, type }) => {
    await phone.open()
    const before = phone.texts
    fail()
    expect(await write('Hm')).toBe('failed')
    expect(phone.texts).toEqual(before)
    expect(errorType()).toBe(type)
  })

  it('isn’t sent if the user is muted', async () => {
    await phone.open()
    await phone.turnOff()
    testSession.person('Anna').groupTags.push('muted')
    testSession.backEnd.faults.delay({ path: /tags\/groupmessages/ }, 100)
    phone.turnOn()
    expect(await write('Hello')).toBe('failed')
    expect(errorType()).toBe(GroupChatsError.Muted)
    expect(testSession.backEnd.requests.find(posting)).toEqual([])
  })

  it('doesn’t count as sent if only another message with the same text has arrived', async () => {
    await phone.open()
    testSession.backEnd.faults.fail(posting, 502, 1) // with status 502, the message may have arrived
    expect(await Promise.all(['Me!', 'Me!'].map((text) => write(text)))).toEqual(['failed', 'done'])
    expect(phone.texts).toEqual(groupOnServer.texts)
  })

  it('counts as sent even if the server’s response was lost', async () => {
    await phone.open()
    const answer = testSession.backEnd.faults.loseAnswer(posting)
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
    const sent = write('Anybody?')
    GCConnection.stop()
    await vi.waitFor(() => expect(groupOnServer.texts[0]).toBe('Anybody?'))
    groupOnServer.writeMany(120)
    GCConnection.start()
    await phone.signedIn()
    vi.advanceTimersByTime(15_000)
    answer()
    vi.useRealTimers()
    expect(await sent).toBe('done')
    expect(phone.texts).toEqual(groupOnServer.texts.slice(0, phone.texts.length))
    expect(phone.texts).toContain('Anybody?')
  })

  it('is sent only after the user is signed in to the group chats', async () => {
    await phone.open()
    await phone.turnOff()
    phone.turnOn()
    GCConnection.stop()
    const sent = write('From the tunnel')
    await waitUntil(() => expect(phone.texts[0]).toBe('From the tunnel'))
    expect(testSession.backEnd.requests.find(posting)).toEqual([])
    GCConnection.start()
    expect(await sent).toBe('done')
  })
})

it('a GIF is sent only once when the user presses it twice', async () => {
  await phone.open()
  const gif = {
    groupId: phone.group._id,
    text: 'Party',
    references: [{ mimeType: 'image/gif', reference: 'https://gifs.example/1.gif' }],
  }
  const { sendGif } = phone.model.actions
  const outcomes = await Promise.all([outcomeOf(sendGif, gif), outcomeOf(sendGif, gif)])
  expect(outcomes.sort()).toEqual(['abandoned', 'done'])
  expect(testSession.backEnd.requests.find({ ...posting }).map(({ body }) => Object(body).method)).toEqual([
    JSONRPCMethods.SendMessage,
  ])
  expect(phone.messages[0]?.references).toEqual(gif.references)
})
