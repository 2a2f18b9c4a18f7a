import { expect, it } from 'vitest'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import { messageAdapter } from '@/models/group-chats/group-message'
import { getGroupRowTexts } from './group-row-texts'

const aGroup = (lastMessage?: object, more: Partial<ChatGroup> = {}): ChatGroup => ({
  groupId: 'a',
  name: 'Weekend plans',
  thumbnail: '',
  isPride: false,
  isBlogger: false,
  lastMessage: lastMessage && messageAdapter({ number: 58, text: 'Hi', sender: { name: 'Ben' }, ...lastMessage }),
  ...more,
})
const notice = { type: 'system', text: 'Kim joined', sender: undefined }
const blogger = 'Chat felt like weekends'

it.each([
  ['the last message', aGroup({}), { sender: 'Ben', text: 'Hi' }],
  [
    'who has joined',
    aGroup({ ...notice, meta: { addedMember: { name: 'Kim' } } }),
    { sender: '', text: 'Kim joined the chat' },
  ],
  [
    'the notice itself, when nobody is named',
    aGroup({ ...notice, meta: { addedMember: { name: '' } } }),
    { sender: '', text: 'Kim joined' },
  ],
  ['a card from nobody', aGroup({ type: 'system-personal', sender: undefined }), { sender: 'Chat Bot', text: 'Hi' }],
  ['what it is about, before there is anything to read', aGroup({ number: 57 }), { text: blogger }],
  ['the same for a group to join', aGroup(undefined, { isAvailableToJoin: true }), { text: blogger }],
  [
    'the same for the pride group',
    aGroup(undefined, { isAvailableToJoin: true, isPride: true }),
    { text: 'Pride Events & Convo' },
  ],
])('tells %s', (_, group, lines) => {
  expect(getGroupRowTexts(group, 58)).toEqual(lines)
})
