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

/** Somebody who may not write is told so before anything is shown or sent. */
const refuseMuted = ({ userTags }: GroupChatsState) => {
  if (userTags.includes(MUTED)) throw new GroupChatsFailure(GroupChatsError.Muted)
}

/** Whether this run has signed in, and knows what the user may not do or that nobody can tell. */
const isReady = ({ jwt, userTagsLoadState: tags }: GroupChatsState) =>
  jwt !== '' && (tags === LoadState.Fulfilled || tags === LoadState.Rejected)

/** The id of a message as soon as the service has given it one; nothing for one that couldn't be sent. */
export const waitForServerId = async ({ messages, keys }: GroupHistory, id: string, { request }: SendingWork) => {
  const key = keys.get(id) ?? id
  if (!messages.get(key)?._isUnsent) return messages.get(key)?.id ?? id
  const settled = await request(() => messages.message$(key).pipe(first((message) => !message?._isUnsent)))
  return settled?.id
}

/** Logs every five seconds for how long somebody has been waiting. */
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

/** The service knows the message that this one answers. */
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
  /** What has to be done before the message itself can leave. Gives what has changed in it. */
  prepare?: (copy: GroupChatMessage, history: GroupHistory) => Promise<Partial<GroupChatMessage>>
}

/** What is held of a message as long as the service doesn't have it. */
const waitingIn = ({ messages }: GroupHistory, key: string) => {
  const held = messages.get(key)
  return held?._isUnsent ? held : undefined
}

/**
 * Without an answer the message may have arrived all the same. What the group has got since it left tells, as soon as
 * that can be read.
 */
const lookWhetherItCame = (history: GroupHistory, key: string, work: SendingWork) => {
  const { deps, request } = work
  const firstNumber = deps.getState().groupsRequestFromNumber[history.groupId]
  const mayStandFurtherUp = () => {
    const { _leftAfter = history.span.from } = waitingIn(history, key) ?? {}
    return _leftAfter + 1 < history.span.from && !hasOldestMessage(history, firstNumber) && deps.isOpen(history)
  }
  const look = async () => {
    await fetchNewestMessages(history, work, false)
    while (mayStandFurtherUp()) await fetchOlderMessages(history, work)
  }
  return request(look, retryUntilSuccess)
}

/**
 * Shows a message from the moment it is written, and brings it to the service. One that can't be sent goes away again,
 * and whoever asked for it learns that it has failed.
 */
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
  /** Of two that say the same, the second one leaves when it is known what has become of the first. */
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
    if (!message) return // its group is gone
    const record = await request(() => deps.inTurn(groupId, () => post(message)))
    const sent = messageAdapter(record)
    deps.confirmMessage(label, { history, key, message: sent })
    const held = findMessage(history, sent.id)
    if (held) deps.setLastMessage(label, { message: held }) // else it has been removed meanwhile
    deps.persist(groupId)
  } catch (error) {
    const isRefused = isGroupChatsFailure(error)
    if (waiting() && mayHaveLeft && !isRefused) await lookWhetherItCame(history, key, work)
    const isHere = waiting() !== undefined
    if (!isHere && !isRefused) return // only the answer was lost: the message itself has come
    if (isHere) deps.removeMessage(label, { history, id: key })
    Logger.log({
      service: LoggerServices.GroupChats,
      message: GroupChatMessages.SendMessageError,
      payload: { type: kindOf(copy), error: errorMessageOf(error) },
    })
    throw error
  }
}
