import { type GroupMember as MemberRecord, parseGroupMember } from '@/api/rest/records'

/** `userId` is the person's id everywhere in the application. */
export interface GroupMember extends MemberRecord {
  /** The group chats' own id, as far as it is known: only that is told of somebody who leaves. */
  chatId?: string
}

/** Members are read by as many. */
export const MEMBERS_PAGE_SIZE = 50

type Members = Readonly<Record<string, GroupMember>>

/** The members read so far, by name, and some in any order. */
export interface GroupMembersRecord {
  members: Members
  membersIds: readonly string[]
  randomMembers: Members
  randomMembersIds: readonly string[]
  /** How many there are; missing until that has been read. */
  count?: number
}

type Listed = Pick<GroupMembersRecord, 'members' | 'membersIds'>

export const emptyGroupMembers: GroupMembersRecord = {
  members: {},
  membersIds: [],
  randomMembers: {},
  randomMembersIds: [],
}

/** Somebody who has just joined. */
export const memberAdapter = ({ _id, sub, ...member }: Record<string, unknown>): GroupMember | undefined => {
  if (typeof sub !== 'string' || !sub) return
  return { ...parseGroupMember({ ...member, userId: sub }), chatId: typeof _id === 'string' ? _id : undefined }
}

/** A page laid over what is held before it. Who is listed twice stays in the first place. */
export const addMembersPage = (page: readonly MemberRecord[], { members, membersIds }: Listed = emptyGroupMembers) => {
  return {
    members: { ...members, ...Object.fromEntries(page.map((member) => [member.userId, member])) },
    membersIds: [...new Set([...membersIds, ...page.map(({ userId }) => userId)])],
  }
}

/** The first page in the place of the one held. Whoever has scrolled further stays there. */
export const replaceFirstMembersPage = (page: readonly MemberRecord[], { members, membersIds } = emptyGroupMembers) => {
  const others = membersIds.slice(MEMBERS_PAGE_SIZE).flatMap((userId) => members[userId] ?? [])
  const first = addMembersPage(page)
  return addMembersPage(
    others.filter(({ userId }) => !(userId in first.members)),
    first,
  )
}

/** The newest member stands first. */
export const addGroupMember = (record: GroupMembersRecord, member: GroupMember): GroupMembersRecord => {
  const { userId } = member
  return {
    ...record,
    members: { ...record.members, [userId]: member },
    membersIds: [userId, ...record.membersIds.filter((other) => other !== userId)],
    count: record.count === undefined ? undefined : record.count + (userId in record.members ? 0 : 1),
  }
}

/** Who has joined since a page was asked for may be missing there. */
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
