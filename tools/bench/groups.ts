import '../browser-twins'
import '../../tests/browser-globals'
import type { GroupMessageRecord, GroupRecord } from '@/api/rest/records'
import { groupAdapter } from '@/models/group-chats/chat-group'
import { createGroupChatsDeps } from '@/models/group-chats/create-group-chats-deps'
import { groupChatsApi } from '@/models/group-chats/group-chats-api'
import { receiveMessage } from '@/models/group-chats/group-events'
import { formatRatio, measureCallsPerSecond } from './measure'

/** The number of messages in each round. It is low, so that the small group stays small. */
const EVENTS = 300
const partners = { getCurrentUserId: () => '20000000042', fetchGroupChatNotificationStatus: () => {} }

const aMessage = (groupId: string, number: number): GroupMessageRecord => ({
  _id: `${groupId}${number}`,
  groupId,
  number,
  createdAt: new Date(1_715_938_200_000 + number).toISOString(),
  type: 'default',
  text: 'Who is in for a picnic on Saturday? I bring the lemonade, and somebody who can carry it.',
  senderId: '000000000000020000000077',
  sender: { _id: '000000000000020000000077', name: 'Ben', picture: '', sub: '20000000077' },
  references: [],
  meta: {},
})

const aGroup = (groupId: string): GroupRecord => ({
  _id: groupId,
  name: 'Weekend plans',
  thumbnail: '',
  meta: { type: 'common' },
  seenMessageNumber: 0,
})

/** Compares the time for receiving a message in a small group and in a group with 100,000 messages. */
export const benchGroups = async () => {
  const { deps } = createGroupChatsDeps(partners, groupChatsApi)
  const receive = receiveMessage(deps)
  const inGroup = async (groupId: string, held: number) => {
    deps.addGroup('bench', { group: groupAdapter(aGroup(groupId)) })
    await new Promise((opened) => deps.inHistory(groupId, () => opened(undefined)))
    let number = 0
    const next = () => receive(aMessage(groupId, ++number), 'bench')
    while (number < held) next()
    return next
  }
  measureCallsPerSecond(20 * EVENTS, await inGroup('a', 0)) // makes Node compile the code before the measurement
  const few = measureCallsPerSecond(EVENTS, await inGroup('b', 100))
  const many = measureCallsPerSecond(EVENTS, await inGroup('c', 100_000))
  return [
    `groups: ${Math.round(few).toLocaleString('en')} messages a second into one of 100,` +
      ` ${formatRatio(few, many)} times the cost in one of 100,000`,
  ]
}
