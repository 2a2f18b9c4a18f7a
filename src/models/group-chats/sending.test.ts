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

describe('a text', () => {
  it('stands at once, stays the newest, and becomes the message whatever comes first', async () => {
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

  it('that answers another one waits until that has its id', async () => {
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
    { name: 'the service fails', fail: () => testSession.backEnd.faults.fail(posting, 500, 1), type: 'Unknown' },
    { name: 'there is no result', fail: () => (phone.group.members = []), type: 'Unknown' },
  ])('goes away, and its failure is told, when $name', async ({ fail, type }) => {
    await phone.open()
    const before = phone.texts
    fail()
    expect(await write('Hm')).toBe('failed')
    expect(phone.texts).toEqual(before)
    expect(errorType()).toBe(type)
  })

  it('isn’t sent by somebody who may not write, also right after a start', async () => {
    await phone.open()
    await phone.turnOff()
    testSession.person('Anna').groupTags.push('muted')
    testSession.backEnd.faults.delay({ path: /tags\/groupmessages/ }, 100)
    phone.turnOn()
    expect(await write('Hello')).toBe('failed')
    expect(errorType()).toBe(GroupChatsError.Muted)
    expect(testSession.backEnd.requests.find(posting)).toEqual([])
  })

  it('is never taken for another one that says the same', async () => {
    await phone.open()
    testSession.backEnd.faults.fail(posting, 502, 1) // it may have arrived for all that anybody knows
    expect(await Promise.all(['Me!', 'Me!'].map((text) => write(text)))).toEqual(['failed', 'done'])
    expect(phone.texts).toEqual(groupOnServer.texts)
  })

  it('has arrived, though its answer got lost and many others came unheard since', async () => {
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

  it('waits for the sign-in', async () => {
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

it('an animated picture is sent once, however often somebody presses', async () => {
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
