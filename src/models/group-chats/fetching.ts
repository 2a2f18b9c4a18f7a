import { defer, map, timeout } from 'rxjs'
import { Logger, LoggerServices, UndefinedMessages } from '@/core/logger'
import { retryForHalfMinute } from '@/core/retries'
import { SECOND } from '@/core/utilities/duration'
import { isRecord } from '@/core/utilities/is-record'
import type { Work } from '@/core/work'
import { type ChatGroup, groupAdapter } from './chat-group'
import { GET_MY_GROUP_REQUEST_PAGE_SIZE, MESSAGES_PAGE_SIZE } from './group-chats-api'
import type { GroupChatsDeps } from './group-chats-deps'
import type { GroupHistory } from './group-history'
import { type GroupChatMessage, messageAdapter } from './group-message'

type FetchWork = Work<GroupChatsDeps>

/** Reads the user's groups, the latest message first: up to the one that is looked for, else all. */
export const fetchGroups = async ({ deps, label, request }: FetchWork, groupId?: string) => {
  const before = deps.getState()
  const readPage = async (page: number) => {
    const records = await request(() => deps.apiGetMyGroups(before.user.id, page), retryForHalfMinute)
    return {
      groups: records.filter((record) => isRecord(record) && record._id).map(groupAdapter),
      isLast: records.length < GET_MY_GROUP_REQUEST_PAGE_SIZE,
    }
  }
  const found = new Map<string, ChatGroup>()
  let haveMoved = false
  for (let page = 1, isDone = false; !isDone; page += 1) {
    const { groups, isLast } = await readPage(page)
    haveMoved ||= groups.some((group) => found.has(group.groupId))
    for (const group of groups) found.set(group.groupId, group)
    isDone = isLast || (groupId !== undefined && found.has(groupId))
    if (!isDone) continue
    // A message that came meanwhile has brought its group to the first page, and another one onto two pages.
    if (haveMoved) for (const group of (await readPage(1)).groups) found.set(group.groupId, group)
    deps.setGroups(label, { groups: [...found.values()], isAll: isLast, before })
  }
}

interface Numbers {
  from: number
  count: number
  /** Logged for an answer without them. */
  missing: UndefinedMessages
}

const readPage = async (history: GroupHistory, { from, count, missing }: Numbers, { deps, request }: FetchWork) => {
  const askedAt = history.messages.ask()
  const records = await request(() => deps.apiGetMessages(history.groupId, from, count), retryForHalfMinute)
  if (!Array.isArray(records)) {
    Logger.log({ service: LoggerServices.UndefinedValue, message: missing })
    throw new Error(`No messages: ${missing}`)
  }
  return { askedAt, from, messages: records.filter(isRecord).map(messageAdapter) }
}

/** Nobody waits longer to learn whether something is done although its answer got lost. */
export const SUCCESS_CHECK_TIMEOUT = 5 * SECOND

/** One message as the service has it now; nothing when it is gone. */
export const fetchMessage = ({ groupId, number, id }: GroupChatMessage, { apiGetMessages }: GroupChatsDeps) =>
  defer(() => apiGetMessages(groupId, number, 1)).pipe(
    timeout(SUCCESS_CHECK_TIMEOUT),
    map((records) => {
      if (!Array.isArray(records)) throw new Error('No messages')
      return records.find((record) => isRecord(record) && record._id === id)
    }),
  )

/** The first message that there may be for the user. */
const firstNumber = ({ groupId }: GroupHistory, { deps }: FetchWork) =>
  deps.getState().groupsRequestFromNumber[groupId] ?? 0

const hasOlder = ({ span }: GroupHistory, first = 0) => span.from > Math.max(first, 1)

/** Whether nothing is missing down to the first message that there is for the user. */
export const hasOldestMessage = (history: GroupHistory, first?: number) =>
  (history.span.isUpToDate || history.span.to > 0) && !hasOlder(history, first)

/** Reads what was written between two numbers, at most a page. */
const readBetween = async (history: GroupHistory, { from, to }: { from: number; to: number }, work: FetchWork) => {
  const numbers = { from, count: to - from + 1, missing: UndefinedMessages.GroupPreviousMessages }
  const page = await readPage(history, numbers, work)
  work.deps.takeOverPage(work.label, { history, page: { ...page, to } })
}

/** Brings what is older than all that is held. Where only notices were, that are not shown, it goes on. */
export const fetchOlderMessages = async (history: GroupHistory, work: FetchWork) => {
  const { deps } = work
  const { messages, span } = history
  const oldest = messages.inside.order[0]
  while (messages.inside.order[0] === oldest && hasOlder(history, firstNumber(history, work)) && deps.isOpen(history)) {
    const from = Math.max(span.from - MESSAGES_PAGE_SIZE, firstNumber(history, work), 0)
    await readBetween(history, { from, to: span.from - 1 }, work)
  }
  deps.persist(history.groupId)
}

/** Somebody reads further up: what is held there may have been changed or removed unheard. */
export const refetchOlderMessages = async (history: GroupHistory, work: FetchWork) => {
  const { span } = history
  while (span.knownFrom > span.from && work.deps.isOpen(history)) {
    const to = span.knownFrom - 1
    await readBetween(history, { from: Math.max(to - MESSAGES_PAGE_SIZE + 1, span.from), to }, work)
  }
}

/** Reads the newest page. Tells whether the group is the user's. */
export const fetchNewestMessages = async (history: GroupHistory, work: FetchWork, isOpening: boolean) => {
  const { deps, label } = work
  const { groupId, messages } = history
  let breaks: number
  do {
    breaks = history.breaks
    await fetchGroups(work, groupId)
    const group = deps.getState().groups[groupId]
    if (!group) return false
    const last = group.lastMessage?.number ?? 0
    const from = Math.max(last - MESSAGES_PAGE_SIZE + 1, firstNumber(history, work), 0)
    const page = await readPage(
      history,
      { from, count: MESSAGES_PAGE_SIZE, missing: UndefinedMessages.GroupNewMessages },
      work,
    )
    const to = Math.max(last, ...page.messages.map(({ number }) => number))
    const isNewest = breaks === history.breaks // else more may have come between the two answers
    deps.takeOverPage(label, { history, page: { ...page, to }, isNewest, isOpening })
  } while (breaks !== history.breaks)
  if (messages.size === messages.unsettled.size) await fetchOlderMessages(history, work)
  deps.persist(groupId)
  return true
}
