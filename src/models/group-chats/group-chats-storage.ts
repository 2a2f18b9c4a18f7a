import { persisted, persistedRecords, StorageKeys } from '@/core/storage'
import type { ChatGroup } from './chat-group'
import { type GroupChatsState, initialGroupChats } from './group-chats-state'
import type { GroupMember, GroupMembersRecord } from './group-members'

type Groups = Omit<GroupChatsState, 'groupMessages'>
type ById<T> = Readonly<Record<string, T>>

/** The maximum number of members that are stored for each group, besides the random members. This is one page. */
const MEMBERS = 50

const firstPage = (record: GroupMembersRecord): GroupMembersRecord => {
  const membersIds = record.membersIds.slice(0, MEMBERS)
  return {
    ...record,
    membersIds,
    members: Object.fromEntries(membersIds.map((id) => [id, record.members[id] as GroupMember])),
  }
}

const listed = (ids: unknown, records: ById<unknown>): string[] =>
  Array.isArray(ids) ? ids.filter((id) => id in records) : []

/**
 * Returns the fields that are stored together. The token and the user's tags aren't stored, but fetched after each
 * launch.
 */
const lists = ({
  user,
  groupsIds,
  hasLeftGroup,
  availableGroups,
  availableGroupsIds,
  groupsRequestFromNumber,
}: Groups) => ({
  user,
  groupsIds,
  hasLeftGroup,
  availableGroups,
  availableGroupsIds,
  groupsRequestFromNumber,
})

/** Creates the storage for the data of the group chats. The messages are stored by `createChatStore` instead. */
export const createGroupChatsStorage = () => {
  const settings = persisted<ReturnType<typeof lists>>(StorageKeys.GroupChats)
  const groups = persistedRecords<ChatGroup>(StorageKeys.GroupChats, 'groups')
  const members = persistedRecords<GroupMembersRecord>(StorageKeys.GroupChats, 'groupMembers')

  const follow = <T extends object>(
    records: Pick<ReturnType<typeof persistedRecords<T>>, 'write' | 'remove'>,
    before: ById<T>,
    now: ById<T>,
    toStored = (record: T) => record,
  ) => {
    if (before === now) return
    const changed = Object.entries(now).filter(([id, record]) => before[id] !== record)
    const gone = Object.keys(before).filter((id) => !(id in now))
    if (changed.length > 0) records.write(Object.fromEntries(changed.map(([id, record]) => [id, toStored(record)])))
    if (gone.length > 0) records.remove(gone)
  }

  return {
    seed: (): Groups => {
      const stored = settings.seed(lists(initialGroupChats))
      const own = groups.seed()
      return {
        ...initialGroupChats,
        ...stored,
        groups: own,
        groupsIds: listed(stored.groupsIds, own),
        availableGroupsIds: listed(stored.availableGroupsIds, stored.availableGroups),
        groupMembers: members.seed(),
      }
    },
    /** Stores only the parts that have changed between the two states. */
    write: (before: Groups, now: Groups) => {
      const [held, next] = [lists(before), lists(now)]
      if (Object.keys(next).some((name) => held[name as keyof typeof held] !== next[name as keyof typeof next]))
        settings.storeToPersistence(next)
      follow(groups, before.groups, now.groups)
      follow(members, before.groupMembers, now.groupMembers, firstPage)
    },
    remove: () => {
      settings.removeFromPersistence()
      groups.removeFromPersistence()
      members.removeFromPersistence()
    },
  }
}
