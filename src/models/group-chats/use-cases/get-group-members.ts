import { type ActionOptions, createUseCase } from '@/core/framework'
import { inOrder, latest, perKey, type Work } from '@/core/work'
import type { GroupChatsDeps } from '../group-chats-deps'
import {
  addMembersPage,
  addNewGroupMembers,
  emptyGroupMembers,
  type GroupMember,
  MEMBERS_PAGE_SIZE,
  replaceFirstMembersPage,
} from '../group-members'

const FOUND = 30
const SAMPLE = 11

interface Payload extends ActionOptions {
  groupId: string
}

interface PagePayload extends Payload {
  /** The number of the page. The first page is 0. */
  page?: number
  /** Whether to keep later pages when the first page is fetched again. */
  isRenewal?: boolean
  /** Called after a successful fetch, with the number of the final page. This page may be empty. */
  onSuccessCallback?: (lastPage: number) => void
  onErrorCallback?: () => void
}

interface FilterPayload extends Payload {
  nameSubstring: string
  onSuccessCallback: (
    lastPage: 0,
    found: { members: Readonly<Record<string, GroupMember>>; membersIds: readonly string[] },
  ) => void
  onErrorCallback?: () => void
}

/** Fetches a page of a group's members, and the number of all members. */
export const { action: getGroupMembersAction } = createUseCase(
  'group-chats.get-group-members',
  perKey(
    ({ groupId }: PagePayload) => groupId,
    inOrder,
  )(async (payload: PagePayload, { deps, label, request }: Work<GroupChatsDeps>) => {
    const { groupId, page = 0, isRenewal = false, onSuccessCallback, onErrorCallback } = payload
    const omit = page * MEMBERS_PAGE_SIZE
    const getHeld = () => deps.getState().groupMembers[groupId] ?? emptyGroupMembers
    const before = getHeld()
    try {
      const counted = await request(() => deps.apiGetGroupMembersCount(groupId))
      const query = { omit, select: MEMBERS_PAGE_SIZE, orderName: 'name' } as const
      const members = counted > 0 ? await request(() => deps.apiGetGroupMembers(groupId, query)) : []
      // `counted` may be too low, because members may have joined since the first request.
      const count = members.length > 0 ? Math.max(counted, omit + members.length) : counted
      const held = getHeld()
      const listed = isRenewal
        ? replaceFirstMembersPage(members, held)
        : addMembersPage(members, page > 0 ? held : undefined)
      deps.setGroupMembers(label, { groupId, ...addNewGroupMembers({ ...held, ...listed, count }, { before, held }) })
      onSuccessCallback?.(Math.floor(count / MEMBERS_PAGE_SIZE))
    } catch (error) {
      onErrorCallback?.()
      throw error
    }
  }),
)

/** Searches members by a part of their name. Passes the found members to the callback, and doesn't store them. */
export const { action: getGroupMembersFilteredAction } = createUseCase(
  'group-chats.get-group-members-filtered',
  latest(async (payload: FilterPayload, { deps, request }: Work<GroupChatsDeps>) => {
    const { groupId, nameSubstring, onSuccessCallback, onErrorCallback } = payload
    try {
      const query = { omit: 0, select: FOUND, orderName: 'name', nameSubstring } as const
      onSuccessCallback(0, addMembersPage(await request(() => deps.apiGetGroupMembers(groupId, query))))
    } catch (error) {
      onErrorCallback?.()
      throw error
    }
  }),
)

/** Fetches some random members who have a picture. */
export const { action: getRandomGroupMembersAction } = createUseCase(
  'group-chats.get-random-group-members',
  perKey(
    ({ groupId }: Payload) => groupId,
    latest,
  )(async ({ groupId }: Payload, { deps, label, request }: Work<GroupChatsDeps>) => {
    const query = { omit: 0, select: SAMPLE, orderName: 'random', hasThumbnail: true, byGender: true } as const
    const { members, membersIds } = addMembersPage(await request(() => deps.apiGetGroupMembers(groupId, query)))
    deps.setGroupMembers(label, { groupId, randomMembers: members, randomMembersIds: membersIds })
  }),
)
