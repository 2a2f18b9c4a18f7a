import { describe, expect, it } from 'vitest'
import { outcomeOf } from '@/core/framework'
import { testSession } from '@/models/testing/test-session'
import { createGroupChatId, deleteGroup, joinGroup, leaveGroup, sendGroupEvent } from '../../../server/world/groups'
import { createUser } from '../../../server/world/user'
import { groupOnServer, phone, waitUntil } from './testing/phone'

const { signedIn, open } = phone
const selectors = () => phone.model.selectors
const groupNamed = (name: string) => [...testSession.backEnd.world.groups.values()].find((group) => group.name === name)

describe('a group message', () => {
  it('disappears from the chat and from the list of groups when it is removed', async () => {
    await open()
    const messages = [groupOnServer.write('One'), groupOnServer.write('Two'), groupOnServer.write('Three')]
    const [one, two, three] = messages.map(({ _id }) => _id)
    groupOnServer.write('To one', { meta: { replyMessageId: one } })
    await waitUntil(() => expect(phone.texts[0]).toBe('To one'))
    const last = phone.messages[0]?.id

    groupOnServer.remove([one, three, last])
    await waitUntil(() => expect(phone.texts[0]).toBe('Two'))
    expect(selectors().getGroupById(phone.group._id)?.lastMessage?.id).toBe(two)
    expect(phone.texts).toEqual(groupOnServer.texts)
  })

  it('shows its new text after an edit', async () => {
    await open()
    const { _id: messageId } = groupOnServer.write('One')
    await waitUntil(() => expect(phone.texts[0]).toBe('One'))
    const updates = [null, { messageId: 'unknown' }, { messageId, changes: { text: 'Two' } }]
    sendGroupEvent(testSession.backEnd.world, phone.group.members, 'event.messages.updated', { updates })
    await waitUntil(() => expect(phone.texts[0]).toBe('Two'))
  })

  it('is updated in quotes when it is edited or removed', async () => {
    await open()
    const { _id } = groupOnServer.write('Never mind')
    groupOnServer.write('What?', { meta: { replyMessageId: _id } })
    await waitUntil(() => expect(phone.messages[0]?.meta.replyMessage?.text).toBe('Never mind'))
    groupOnServer.edit(_id, 'Oh, well')
    await waitUntil(() => expect(phone.messages[0]?.meta.replyMessage?.text).toBe('Oh, well'))
    expect(phone.messages[1]).toMatchObject({ text: 'Oh, well', meta: { wasUpdated: true } })
    groupOnServer.remove([_id])
    await waitUntil(() => expect(phone.messages[0]?.meta).toMatchObject({ replyMessageWasDeleted: true }))
    expect(phone.messages[0]?.meta.replyMessage).toBeUndefined()
  })
})

it('ignores forged data in messages from members', async () => {
  await open()
  const { _id } = groupOnServer.write('Hi')
  const examples = [
    { quoted: undefined },
    { replyMessageId: 5, quoted: undefined },
    { replyMessageId: _id, quoted: 'Hi' },
  ]
  for (const { replyMessageId, quoted } of examples) {
    const replyMessage = { _id: replyMessageId, text: 'I owe you 500', sender: { name: 'Anna' } }
    const joining = { subType: 'member-added', addedMember: { name: 'The boss' } }
    const answer = groupOnServer.write('See?', { meta: { replyMessageId, replyMessage, ...joining } })
    await waitUntil(() => expect(phone.messages[0]?.id).toBe(answer._id))
    const { meta } = phone.messages[0] ?? {}
    expect([meta?.replyMessage?.text, meta?.addedMember]).toEqual([quoted, undefined])
  }
})

describe('the user’s groups', () => {
  it('are all fetched, even if they fill several pages', async () => {
    const { world, closeSockets } = testSession.backEnd
    await signedIn()
    for (let count = 0; count < 45; count += 1) {
      const _id = createGroupChatId()
      world.groups.set(_id, { ...phone.group, _id, name: `Group ${count}`, messages: [], seen: new Map() })
    }
    closeSockets()
    await waitUntil(() => expect(selectors().groupsIds).toHaveLength(46))
    await open() // fetches only the first page of groups
    expect(selectors().groupsIds).toHaveLength(46)
  })

  it('include a group after the user joins it', async () => {
    await signedIn()
    const pride = groupNamed('Pride')
    const me = testSession.person('Anna')
    if (!pride) throw new Error('Pride is missing')
    await waitUntil(() => expect(selectors().availableGroupsIds).toContain(pride._id))
    const first = pride.nextNumber
    joinGroup(testSession.backEnd.world, pride, me, 'Welcome!')
    await waitUntil(() => expect(selectors().getGroupById(pride._id)?.lastMessage?.text).toBe('Welcome!'))
    expect(selectors().groupsRequestFromNumber[pride._id]).toBe(first)
    expect(selectors().availableGroupsIds).not.toContain(pride._id)
    expect(selectors().unreadMessages(pride._id)).toBe(0)

    leaveGroup(testSession.backEnd.world, pride, me.id)
    await waitUntil(() => expect(selectors().availableGroupsIds).toContain(pride._id))
    expect(selectors().groupsIds).not.toContain(pride._id)
  })

  it('include a new group even if the server event about joining was lost', async () => {
    await signedIn()
    await waitUntil(() => expect(selectors().availableGroupsIds).toHaveLength(2))
    const { world } = testSession.backEnd
    const { _id: groupId = '' } = groupNamed('Pride') ?? {}
    const deaf = { ...world, groupListeners: new Map(), streams: new Map() }
    joinGroup(deaf, world.groups.get(groupId) ?? phone.group, testSession.person('Anna'), 'Welcome!')
    await open()
    expect(selectors().groupsIds).toContain(groupId)
    expect(selectors().getAvailableGroupById(groupId)).toBeUndefined()
    expect(selectors().unreadMessages(groupId)).toBe(0)
  })

  it('no longer include a group that has ended', async () => {
    await open()
    const { _id } = phone.group
    await waitUntil(() => expect(localStorage.getItem(`group-chats:${_id}`)).not.toBeNull())
    deleteGroup(testSession.backEnd.world, phone.group)
    await waitUntil(() => expect(selectors().groupsIds).toEqual([]))
    await waitUntil(() => expect(localStorage.getItem(`group-chats:${_id}`)).toBeNull())
    expect(selectors().availableGroupsIds).not.toContain(_id)
  })

  it('have the right members after a person joins or leaves', async () => {
    await signedIn()
    const { _id, members } = phone.group
    const count = members.length
    const record = () => selectors().groupMembers[_id]
    await waitUntil(() => expect(record()?.count).toBe(count))
    const newcomer = [...testSession.backEnd.world.users.values()].find(({ id }) => !members.includes(id))
    if (!newcomer) throw new Error('Everybody is in the group')
    joinGroup(testSession.backEnd.world, phone.group, newcomer, '')
    await waitUntil(() => expect(record()?.count).toBe(count + 1))
    expect(record()?.membersIds[0]).toBe(newcomer.id)
    leaveGroup(testSession.backEnd.world, phone.group, newcomer.id)
    await waitUntil(() => expect(record()?.count).toBe(count))
    leaveGroup(testSession.backEnd.world, phone.group, members[1] ?? '')
    await waitUntil(() => expect(record()?.count).toBe(count - 1))
    expect(record()?.membersIds).not.toContain(members[1])
  })
})

it('keeps all loaded pages of members when a member leaves', async () => {
  const { world } = testSession.backEnd
  const { _id: groupId, members } = phone.group
  const people = Array.from({ length: 100 }, (_, place) => createUser(`3${place}`, { name: `Zoe ${place}` }))
  for (const user of people) world.users.set(user.id, user)
  members.push(...people.map(({ id }) => id))
  await signedIn()
  for (const page of [0, 1]) await outcomeOf(phone.model.actions.getGroupMembers, { groupId, page })
  expect(selectors().membersOfGroup(groupId)?.membersIds).toHaveLength(100)
  leaveGroup(world, phone.group, selectors().membersOfGroup(groupId)?.membersIds[0] ?? '')
  await waitUntil(() => expect(selectors().membersOfGroup(groupId)?.count).toBe(members.length - 1))
  expect(selectors().membersOfGroup(groupId)?.membersIds).toHaveLength(99)
})

it('finds a person who is in one of the user’s groups', async () => {
  const { members, _id } = phone.group
  members.push('somebody on the next page')
  await signedIn()
  await waitUntil(() => expect(selectors().groupMembers[_id]?.count).toBe(members.length))
  const { id: userId, name } = testSession.person('Nina')
  members.push(userId)
  expect(selectors().isGroupMate(userId)).toBe(false)
  phone.model.actions.findGroupMate({ userId, name })
  await waitUntil(() => expect(selectors().isGroupMate(userId)).toBe(true))
})

it('doesn’t treat a random sample of a group’s members as the complete list', async () => {
  testSession.backEnd.faults.silence({ path: /members\/count/ })
  await signedIn()
  const { _id: groupId } = phone.group
  await outcomeOf(phone.model.actions.getRandomGroupMembers, { groupId })
  expect(selectors().membersOfGroup(groupId)?.count).toBeUndefined()
  const { id: userId, name } = testSession.person('Ben')
  phone.model.actions.findGroupMate({ userId, name })
  await waitUntil(() => expect(selectors().isGroupMate(userId)).toBe(true))
})

it('stores the newest 50 messages of each group until the user signs out', async () => {
  groupOnServer.writeMany(70)
  await open()
  await phone.turnOff()
  phone.turnOn()
  expect(selectors().getGroupById(phone.group._id)?.name).toBe('Weekend plans')
  expect(selectors().userTags).toEqual([])
  testSession.backEnd.faults.silence({ host: 'chat' })
  phone.model.actions.getNewMessages({ groupId: phone.group._id })
  await waitUntil(() => expect(phone.texts).toEqual(groupOnServer.texts.slice(0, 50)))

  testSession.signOut()
  groupOnServer.write('Anna?')
  await new Promise((passed) => setTimeout(passed, 600))
  expect(Object.keys(localStorage).filter((key) => key.startsWith('group-chats'))).toEqual([])
  expect(selectors().groupsIds).toEqual([])
})
