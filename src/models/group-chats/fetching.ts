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

/** Fetches the user's groups. If `groupId` is set, stops after finding this group. */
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
    // A new message moves its group to the first page. So the first page is fetched again if groups have moved.
    if (haveMoved) for (const group of (await readPage(1)).groups) found.set(group.groupId, group)
    deps.setGroups(label, { groups: [...found.values()], isAll: isLast, before })
  }
}

interface Numbers {
  from: number
  count: number
  /** The text for the log if the response has no list of messages. */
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

/** In ms. If a response is lost, the phone checks the result on the server. This is the time limit for that check. */
export const SUCCESS_CHECK_TIMEOUT = 5 * SECOND

/** Fetches a message again. Emits undefined if the message no longer exists. */
export const fetchMessage = ({ groupId, number, id }: GroupChatMessage, { apiGetMessages }: GroupChatsDeps) =>
  defer(() => apiGetMessages(groupId, number, 1)).pipe(
    timeout(SUCCESS_CHECK_TIMEOUT),
    map((records) => {
      if (!Array.isArray(records)) throw new Error('No messages')
      return records.find((record) => isRecord(record) && record._id === id)
    }),
  )

/** The number of the first message that the user may read, or 0 if this number is unknown. */
const firstNumber = ({ groupId }: GroupHistory, { deps }: FetchWork) =>
  deps.getState().groupsRequestFromNumber[groupId] ?? 0

const hasOlder = ({ span }: GroupHistory, first = 0) => span.from > Math.max(first, 1)

/** Whether the first message that the user may read is loaded. */
export const hasOldestMessage = (history: GroupHistory, first?: number) =>
  (history.span.isUpToDate || history.span.to > 0) && !hasOlder(history, first)

/** Fetches the messages with the numbers `from` to `to`. They have to fit on one page. */
const readBetween = async (history: GroupHistory, { from, to }: { from: number; to: number }, work: FetchWork) => {
  const numbers = { from, count: to - from + 1, missing: UndefinedMessages.GroupPreviousMessages }
  const page = await readPage(history, numbers, work)
  work.deps.mergePage(work.label, { history, page: { ...page, to } })
}

/**
 * Fetches older messages. Skips pages that contain only system messages, because the chat doesn't show such messages.
 */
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

/** Fetches older messages again if they may have changed while the connection was lost. */
export const refetchOlderMessages = async (history: GroupHistory, work: FetchWork) => {
  const { span } = history
  while (span.knownFrom > span.from && work.deps.isOpen(history)) {
    const to = span.knownFrom - 1
    await readBetween(history, { from: Math.max(to - MESSAGES_PAGE_SIZE + 1, span.from), to }, work)
  }
}

/** Fetches a group's newest messages. Resolves with false if the user isn't in the group. */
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
    // If the connection was lost during the request, newer messages may be missing.
    const isNewest = breaks === history.breaks
    deps.mergePage(label, { history, page: { ...page, to }, isNewest, isOpening })
  } while (breaks !== history.breaks)
  if (messages.size === messages.unsettled.size) await fetchOlderMessages(history, work)
  deps.persist(groupId)
  return true
}
