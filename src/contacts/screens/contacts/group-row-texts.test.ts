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
  ['the newest message', aGroup({}), { sender: 'Ben', text: 'Hi' }],
  [
    'the name of a new member',
    aGroup({ ...notice, meta: { addedMember: { name: 'Kim' } } }),
    { sender: '', text: 'Kim joined the chat' },
  ],
  [
    'the text of a system message that names no member',
    aGroup({ ...notice, meta: { addedMember: { name: '' } } }),
    { sender: '', text: 'Kim joined' },
  ],
  [
    'the chat bot as the sender of a message without a sender',
    aGroup({ type: 'system-personal', sender: undefined }),
    { sender: 'Chat Bot', text: 'Hi' },
  ],
  ['the topic if the user may not read the newest message', aGroup({ number: 57 }), { text: blogger }],
  ['the topic if the user can join the group', aGroup(undefined, { isAvailableToJoin: true }), { text: blogger }],
  [
    'the special topic of the pride group',
    aGroup(undefined, { isAvailableToJoin: true, isPride: true }),
    { text: 'Pride Events & Convo' },
  ],
])('the row of a group shows %s', (_, group, lines) => {
  expect(getGroupRowTexts(group, 58)).toEqual(lines)
})
