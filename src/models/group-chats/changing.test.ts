import { afterEach, describe, expect, it, vi } from 'vitest'
import { GCConnection } from '@/api/group-chat'
import { config } from '@/core/configuration'
import { outcomeOf } from '@/core/framework'
import { testSession } from '@/models/testing/test-session'
import { getGroupGreetingMessage } from './greeting'
import { GroupChatsError } from './group-chats-error'
import { groupOnServer, phone, waitUntil } from './testing/phone'

const writes = (method: string) =>
  testSession.backEnd.requests.find({ path: '/groupmessages' }).filter(({ body }) => Object(body).method === method)
const posting = { method: 'POST', path: '/groupmessages' }
const actions = () => phone.model.actions
const groupId = () => phone.group._id

describe('a photo', () => {
  const media = { uri: `data:image/png;base64,${btoa('a picture')}`, type: 'image/png', fileName: 'me.png' }
  const sendPhoto = () => outcomeOf(actions().sendPhoto, { groupId: groupId(), media })

  it('appears in the chat before its upload has ended', async () => {
    await phone.open()
    const sent = sendPhoto()
    await waitUntil(() => expect(phone.messages[0]?.references[0]?._source).toBe(media.uri))
    const [key] = phone.model.selectors.messagesIds(groupId())
    expect(await sent).toBe('done')
    await waitUntil(() => expect(phone.texts).toEqual(groupOnServer.texts))
    expect(phone.model.selectors.messagesIds(groupId())[0]).toBe(key)
    const [reference] = phone.group.messages.at(-1)?.references ?? []
    expect(phone.messages[0]?.references).toEqual([{ ...reference, _source: media.uri }])
    expect(await (await fetch(reference?.reference ?? '')).text()).toBe('a picture')
    expect(JSON.stringify(writes('messages.create'))).not.toContain(media.uri)
  })

  it('disappears from the chat when it can’t be uploaded', async () => {
    await phone.open()
    const uploading = { method: 'POST', host: 'chat-media' }
    testSession.backEnd.faults.fail(uploading, 500, 1)
    expect(await sendPhoto()).toBe('failed')
    expect(phone.texts).toEqual(groupOnServer.texts)
    expect(phone.model.selectors.error?.type).toBe(GroupChatsError.UploadFailed)
  })
})

describe('a message of the user', () => {
  const write = async (text: string) => {
    await outcomeOf(actions().sendMessage, { groupId: groupId(), text })
    return phone.messages[0]?.id ?? ''
  }
  const edit = (messageId: string, text: string) =>
    outcomeOf(actions().editMessage, { groupId: groupId(), messageId, text })

  it('shows the text of the newest edit that the server has accepted', async () => {
    await phone.open()
    const messageId = await write('Helo')
    const edits = ['Hallo', 'Hello', 'Hello!'].map((text) => edit(messageId, text))
    expect(await Promise.all(edits)).toEqual(['done', 'done', 'done'])
    expect(phone.texts[0]).toBe('Hello!')
    expect(groupOnServer.texts[0]).toBe('Hello!')
    testSession.backEnd.faults.fail(posting, 500, 1)
    expect(await edit(messageId, 'Bye')).toBe('failed')
    expect(phone.texts[0]).toBe('Hello!')
  })

  it('can be edited while it is being sent', async () => {
    await phone.open()
    testSession.backEnd.faults.delay(posting, 30)
    void write('First')
    await waitUntil(() => expect(phone.texts[0]).toBe('First'))
    const messageId = phone.messages[0]?.id ?? ''
    expect(await edit(messageId, 'Second')).toBe('done')
    expect(groupOnServer.texts[0]).toBe('Second')
    const removal = { groupId: groupId(), messageIds: [messageId] }
    expect(await outcomeOf(actions().removeMessages, removal)).toBe('done')
    expect(groupOnServer.texts).not.toContain('Second')
    expect(phone.texts).toEqual(groupOnServer.texts)
  })

  it('can be edited and removed even if the server’s responses are lost', async () => {
    await phone.open()
    const messageIds = [await write('Helo')]
    testSession.backEnd.faults.loseAnswer(posting)
    expect(await edit(messageIds[0] ?? '', 'Hello')).toBe('done')
    const removal = outcomeOf(actions().removeMessages, { groupId: groupId(), messageIds })
    GCConnection.stop()
    await waitUntil(() => expect(groupOnServer.texts).not.toContain('Hello'))
    GCConnection.start()
    expect(await removal).toBe('done')
    expect(phone.texts).toEqual(groupOnServer.texts)
  })

  it('stays in the chat when the server refuses to remove it', async () => {
    await phone.open()
    const messageIds = [await write('I stay')]
    testSession.backEnd.faults.fail(posting, 500, 1)
    expect(await outcomeOf(actions().removeMessages, { groupId: groupId(), messageIds })).toBe('failed')
    expect(phone.texts[0]).toBe('I stay')
  })
})

describe('a group', () => {
  it('is joined only once if the user presses the button twice', async () => {
    await phone.signedIn()
    const { selectors } = phone.model
    await waitUntil(() => expect(selectors.availableGroupsIds.length).toBe(2))
    const [joined = ''] = selectors.availableGroupsIds
    const join = () => outcomeOf(actions().joinGroup, { groupId: joined })
    expect(await Promise.all([join(), join()])).toEqual(['done', 'abandoned'].sort().reverse())
    await waitUntil(() => expect(selectors.groupsIds).toContain(joined))
    expect(writes('groups.addMembers')).toHaveLength(1)

    testSession.backEnd.faults.fail(posting, 500, 1)
    expect(await outcomeOf(actions().leaveGroup, { groupId: joined })).toBe('failed')
    expect(selectors.groupsIds).toContain(joined)
    expect(selectors.hasLeftGroup).toBe(false)
    expect(await outcomeOf(actions().leaveGroup, { groupId: joined })).toBe('done')
    expect(selectors.groupsIds).not.toContain(joined)
    expect(selectors.availableGroupsIds).toContain(joined)
    await phone.turnOff()
    phone.turnOn()
    expect(phone.model.selectors.hasLeftGroup).toBe(true)
  })

  it('can be joined and left even if the server’s responses are lost', async () => {
    await phone.signedIn()
    const { selectors } = phone.model
    await waitUntil(() => expect(selectors.availableGroupsIds.length).toBe(2))
    const [joined = ''] = selectors.availableGroupsIds
    testSession.backEnd.faults.loseAnswer(posting)
    expect(await outcomeOf(actions().joinGroup, { groupId: joined })).toBe('done')
    expect(selectors.groupsIds).toContain(joined)
    expect(await outcomeOf(actions().leaveGroup, { groupId: joined })).toBe('done')
    expect(selectors.groupsIds).not.toContain(joined)
  })

  it('isn’t joined through a link that a previous user of the phone has opened', async () => {
    const [{ _id: linked } = { _id: '' }] = [...testSession.backEnd.world.groups.values()].filter(
      ({ name }) => name === 'Pride',
    )
    const speak = testSession.backEnd.faults.hold({ path: /identity\/common/ })
    const entering = outcomeOf(actions().enterGroup, { groupId: linked })
    testSession.signOut()
    GCConnection.stop()
    await testSession.signIn('newcomer@example.org')
    GCConnection.start()
    speak()
    expect(await entering).toBe('abandoned')
    await waitUntil(() => expect(phone.model.selectors.availableGroupsIds).toContain(linked))
    expect(writes('groups.addMembers')).toEqual([])

    expect(await outcomeOf(actions().enterGroup, { groupId: linked })).toBe('done')
    expect(phone.model.selectors.groupsIds).toContain(linked)
  })

  it('greets the user by name, even if the name contains special characters', () => {
    vi.spyOn(config, 'config', 'get').mockReturnValue({
      ...config.config,
      groupChatWelcomeMessages: { a: '{userName}, meet {userName}', b: '' },
    })
    expect(getGroupGreetingMessage('a', '$& Co')).toBe('$& Co, meet {userName}')
    expect(getGroupGreetingMessage('b', 'Kim')).toBe(config.config.bloggerChat.welcomeMessage)
  })
})

it('a message that the user has read never counts as unread again', async () => {
  await phone.open()
  const { selectors } = phone.model
  const last = phone.group.nextNumber - 1
  const see = (messageNumber: number) =>
    outcomeOf(actions().setSeenMessageNumber, { groupId: groupId(), messageNumber })
  await Promise.all([see(last), see(last - 2)])
  expect(selectors.unreadMessages(groupId())).toBe(0)
  expect(phone.group.seen.get(testSession.userId)).toBe(last)
  groupOnServer.writeMany(2)
  await waitUntil(() => expect(selectors.unreadMessages(groupId())).toBe(2))
  groupOnServer.write('From my other phone', { senderId: testSession.userId })
  await waitUntil(() => expect(selectors.unreadMessages(groupId())).toBe(0))
  await see(last + 3)
  expect(phone.group.seen.get(testSession.userId)).toBe(last + 3)
})
afterEach(() => void vi.restoreAllMocks())
