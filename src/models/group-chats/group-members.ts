import { type GroupMember as MemberRecord, parseGroupMember } from '@/api/rest/records'

/** A member of a group. `userId` is the person's id in the rest of the application. */
export interface GroupMember extends MemberRecord {
  /** The person's id in the group chats, if known. When a member leaves, the server event contains only this id. */
  chatId?: string
}

export const MEMBERS_PAGE_SIZE = 50

type Members = Readonly<Record<string, GroupMember>>

/** The loaded members of a group, and some random members who have a picture. */
export interface GroupMembersRecord {
  members: Members
  membersIds: readonly string[]
  randomMembers: Members
  randomMembersIds: readonly string[]
  /** The number of all members of the group. Undefined until this number is fetched. */
  count?: number
}

type Listed = Pick<GroupMembersRecord, 'members' | 'membersIds'>

export const emptyGroupMembers: GroupMembersRecord = {
  members: {},
  membersIds: [],
  randomMembers: {},
  randomMembersIds: [],
}

/** Converts a new member from a server event. Undefined if the event contains no user id. */
export const memberAdapter = ({ _id, sub, ...member }: Record<string, unknown>): GroupMember | undefined => {
  if (typeof sub !== 'string' || !sub) return
  return { ...parseGroupMember({ ...member, userId: sub }), chatId: typeof _id === 'string' ? _id : undefined }
}

/** Adds a page to the loaded members. Members who are already loaded keep their position. */
export const addMembersPage = (page: readonly MemberRecord[], { members, membersIds }: Listed = emptyGroupMembers) => {
  return {
    members: { ...members, ...Object.fromEntries(page.map((member) => [member.userId, member])) },
    membersIds: [...new Set([...membersIds, ...page.map(({ userId }) => userId)])],
  }
}

/** Replaces the first page of members, but keeps the later pages. */
export const replaceFirstMembersPage = (page: readonly MemberRecord[], { members, membersIds } = emptyGroupMembers) => {
  const others = membersIds.slice(MEMBERS_PAGE_SIZE).flatMap((userId) => members[userId] ?? [])
  const first = addMembersPage(page)
  return addMembersPage(
    others.filter(({ userId }) => !(userId in first.members)),
    first,
  )
}

/** Adds a member at the top of the list. */
export const addGroupMember = (record: GroupMembersRecord, member: GroupMember): GroupMembersRecord => {
  const { userId } = member
  return {
    ...record,
    members: { ...record.members, [userId]: member },
    membersIds: [userId, ...record.membersIds.filter((other) => other !== userId)],
    count: record.count === undefined ? undefined : record.count + (userId in record.members ? 0 : 1),
  }
}

/** Adds members who have joined since the request, because they may be missing in the response. */
export const addNewGroupMembers = (
  record: GroupMembersRecord,
  { before, held }: Record<'before' | 'held', GroupMembersRecord>,
) =>
  Object.values(held.members)
    .filter(({ userId }) => !(userId in before.members || userId in record.members))
    .reduce(addGroupMember, record)

const without = (members: Members, userId: string): Members => {
  const { [userId]: _, ...others } = members
  return others
}

export const removeGroupMember = (record: GroupMembersRecord, userId: string): GroupMembersRecord => {
  const isOther = (other: string) => other !== userId
  return {
    members: without(record.members, userId),
    membersIds: record.membersIds.filter(isOther),
    randomMembers: without(record.randomMembers, userId),
    randomMembersIds: record.randomMembersIds.filter(isOther),
    count: record.count === undefined ? undefined : Math.max(0, record.count - 1),
  }
}

export const findMemberByGroupChatId = ({ members }: GroupMembersRecord, chatId: string) =>
  Object.values(members).find((member) => member.chatId === chatId)
