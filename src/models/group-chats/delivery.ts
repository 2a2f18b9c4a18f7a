import { first, ignoreElements, interval, merge, type Observable, switchMap, take, tap } from 'rxjs'
import { GCConnection } from '@/api/group-chat'
import { errorMessageOf } from '@/core/errors'
import { LoadState } from '@/core/framework'
import { GroupChatMessages, Logger, LoggerServices } from '@/core/logger'
import { NetInfo } from '@/core/net-info'
import { rendered$ } from '@/core/rendered'
import { retryUntilSuccess } from '@/core/retries'
import { SECOND } from '@/core/utilities/duration'
import type { Work } from '@/core/work'
import { fetchNewestMessages, fetchOlderMessages, hasOldestMessage } from './fetching'
import type { GroupChatsDeps } from './group-chats-deps'
import { GroupChatsError, GroupChatsFailure, isGroupChatsFailure } from './group-chats-error'
import type { GroupChatsState } from './group-chats-state'
import { findMessage, type GroupHistory } from './group-history'
import { hasPendingDuplicate } from './group-history-changes'
import { type GroupChatMessage, messageAdapter } from './group-message'

type SendingWork = Work<GroupChatsDeps>

const MUTED = 'muted'

/** Throws if the user may not write in groups. */
const refuseMuted = ({ userTags }: GroupChatsState) => {
  if (userTags.includes(MUTED)) throw new GroupChatsFailure(GroupChatsError.Muted)
}

/** Whether the user has signed in to the group chats, and the request for the user's tags has ended. */
const isReady = ({ jwt, userTagsLoadState: tags }: GroupChatsState) =>
  jwt !== '' && (tags === LoadState.Fulfilled || tags === LoadState.Rejected)

/** Waits until the message is sent, and resolves with its id on the server. Undefined if sending fails. */
export const waitForServerId = async ({ messages, keys }: GroupHistory, id: string, { request }: SendingWork) => {
  const key = keys.get(id) ?? id
  if (!messages.get(key)?._isUnsent) return messages.get(key)?.id ?? id
  const settled = await request(() => messages.message$(key).pipe(first((message) => !message?._isUnsent)))
  return settled?.id
}

/** Writes to the log every 5 seconds while the server doesn't respond. */
const loggingDelay = <T>(answer$: Observable<T>) => {
  const log = (count: number) =>
    Logger.log({
      service: LoggerServices.GroupChats,
      message: GroupChatMessages.SendMessageDelay,
      payload: {
        delay: `${5 * (count + 1)} seconds`,
        isOnline: GCConnection.isOnline,
        isAuthorized: GCConnection.isAuthorized,
      },
    })
  return merge(answer$, interval(5 * SECOND).pipe(tap(log), ignoreElements())).pipe(take(1))
}

/** Returns the body of the request, without the quoted message. The server finds the quoted message by its id. */
const bodyOf = ({ groupId, senderId, text, references, meta }: GroupChatMessage) => {
  const { replyMessage: _, ...written } = meta
  return { groupId, senderId, text, references, ...(Object.keys(written).length > 0 && { meta: written }) }
}

const kindOf = ({ references: [file] }: GroupChatMessage) => {
  if (!file) return 'text'
  return file.mimeType === 'image/gif' ? 'giphy' : file.mimeType
}

interface Outgoing {
  groupId: string
  write: (history: GroupHistory) => GroupChatMessage | Promise<GroupChatMessage>
  /**
   * Runs before the request, for example to upload a file. Resolves with the fields of the message that have changed.
   */
  prepare?: (copy: GroupChatMessage, history: GroupHistory) => Promise<Partial<GroupChatMessage>>
}

/** Returns the message if it is unsent, else undefined. */
const waitingIn = ({ messages }: GroupHistory, key: string) => {
  const held = messages.get(key)
  return held?._isUnsent ? held : undefined
}

/** After a request without a clear response, fetches messages to find out whether the new message has arrived. */
const checkMessageArrival = (history: GroupHistory, key: string, work: SendingWork) => {
  const { deps, request } = work
  const firstNumber = deps.getState().groupsRequestFromNumber[history.groupId]
  const mayBeOnOlderPage = () => {
    const { _leftAfter = history.span.from } = waitingIn(history, key) ?? {}
    return _leftAfter + 1 < history.span.from && !hasOldestMessage(history, firstNumber) && deps.isOpen(history)
  }
  const check = async () => {
    await fetchNewestMessages(history, work, false)
    while (mayBeOnOlderPage()) await fetchOlderMessages(history, work)
  }
  return request(check, retryUntilSuccess)
}

/** Shows a message in the chat, and sends it. If sending fails, removes the message and rejects. */
export const sendNewMessage = async ({ groupId, write, prepare }: Outgoing, work: SendingWork) => {
  const { deps, label, request } = work
  refuseMuted(deps.getState())
  await request(() => deps.state$.pipe(first(({ user }) => user.id !== '')))
  const history = await request(() => deps.openHistory(groupId))
  const copy = await write(history)
  const key = copy.id
  const waiting = () => waitingIn(history, key)
  deps.addMessage(label, { history, message: copy })
  let mayHaveLeft = false
  /** Sends the message. If a message with the same content is being sent, waits for that message first. */
  const post = (message: GroupChatMessage) =>
    deps.state$.pipe(
      first(() => !hasPendingDuplicate(history, message)),
      switchMap(() => {
        mayHaveLeft = NetInfo.connectionState.isConnected !== false
        const { lastMessage } = deps.getState().groups[groupId] ?? {}
        const _leftAfter = Math.max(history.span.to, lastMessage?.number ?? 0)
        deps.updateMessage(label, { history, key, fields: { _leftAfter } })
        return loggingDelay(deps.apiCreateMessage(bodyOf(message)))
      }),
    )
  try {
    await request(() => rendered$)
    refuseMuted(await request(() => deps.state$.pipe(first(isReady))))
    if (prepare) deps.updateMessage(label, { history, key, fields: await prepare(copy, history) })
    const message = waiting()
    if (!message) return // the message was removed, because the user is no longer in the group
    const record = await request(() => deps.sendInOrder(groupId, () => post(message)))
    const sent = messageAdapter(record)
    deps.confirmMessage(label, { history, key, message: sent })
    const held = findMessage(history, sent.id)
    if (held) deps.setLastMessage(label, { message: held }) // undefined if the message was removed in the meantime
    deps.persist(groupId)
  } catch (error) {
    const isRefused = isGroupChatsFailure(error)
    if (waiting() && mayHaveLeft && !isRefused) await checkMessageArrival(history, key, work)
    const isHere = waiting() !== undefined
    // This isn't a failure: the message has arrived, or the user is no longer in the group.
    if (!isHere && !isRefused) return
    if (isHere) deps.removeMessage(label, { history, id: key })
    Logger.log({
      service: LoggerServices.GroupChats,
      message: GroupChatMessages.SendMessageError,
      payload: { type: kindOf(copy), error: errorMessageOf(error) },
    })
    throw error
  }
}
