import isEqual from 'fast-deep-equal'
import { type Observable, of } from 'rxjs'
import { wsEvents } from '@/api/events'
import { createSelectors, startActions } from '@/core/framework'
import { isRecord } from '@/core/utilities/is-record'
import { signedOut$ } from '@/models/auth/auth-news'
import { createMessagesDeps, type MessagesModelOptions } from './create-messages-deps'
import type { DialogHistory } from './dialog-history'
import type { DialogMessage } from './dialog-message'
import { subscribeToMessageEvents } from './message-events'
import { type MessagesApi, messagesApi } from './messages-api'
import { type MessagesError, sendingErrorOf } from './messages-error'
import { addKnownTotemAction } from './use-cases/add-known-totem'
import { addMessageReactionAction } from './use-cases/add-message-reaction'
import { editMessageAction } from './use-cases/edit-message'
import { fetchMessagesAction } from './use-cases/fetch-messages'
import { fetchNewestMessagesAction } from './use-cases/fetch-newest-messages'
import { markAsReadAction, readAllUnreadMessagesAction } from './use-cases/read-marks'
import { reloadMessagesAction } from './use-cases/reload-messages'
import { removeMessageAction } from './use-cases/remove-message'
import { removeMessagesAction } from './use-cases/remove-messages'
import { resendMessageAction } from './use-cases/resend-message'
import { resetAction } from './use-cases/reset'
import { sendMediaAction } from './use-cases/send-media'
import { sendGifAction, sendMessageAction } from './use-cases/send-message'
import { sendPendingMessageChangesAction } from './use-cases/send-pending-message-changes'

const noMessages: readonly string[] = []
const noMessage$ = of(undefined)

/** Why messages of one chat haven't been sent, by their tag. */
const errorsOf = (dialog: DialogHistory | undefined) => {
  const errors: Record<string, { errorType: MessagesError }> = {}
  for (const tag of dialog?.messages.unsettled ?? []) {
    const message = dialog?.messages.get(tag)
    const errorType = message && sendingErrorOf(message)
    if (errorType) errors[tag] = { errorType }
  }
  return errors
}

/** Everything that the signed-in user and others write to each other, two by two. */
export const createMessagesModel = (partners: MessagesModelOptions, api: MessagesApi = messagesApi) => {
  const { subject, stream, current, deps } = createMessagesDeps(partners, api)
  const actions = {
    reset: resetAction,
    fetchMessages: fetchMessagesAction,
    markAsRead: markAsReadAction,
    readAllUnreadMessages: readAllUnreadMessagesAction,
    reloadMessages: reloadMessagesAction,
    resendMessage: resendMessageAction,
    sendMessage: sendMessageAction,
    sendMedia: sendMediaAction,
    sendGif: sendGifAction,
    removeMessages: removeMessagesAction,
    removeMessage: removeMessageAction,
    editMessage: editMessageAction,
    addMessageReaction: addMessageReactionAction,
    catchUp: fetchNewestMessagesAction,
    deliverChanges: sendPendingMessageChangesAction,
  }
  const running = startActions(deps, { ...actions, meetTotem: addKnownTotemAction })
  for (const following of subscribeToMessageEvents(deps)) running.add(following)
  running.add(signedOut$.subscribe(() => actions.reset()))
  running.add(
    wsEvents.longOutages$.subscribe(() => {
      const { users, openUserId } = subject.value
      for (const { run } of users.values()) run.doubt()
      if (openUserId && users.has(openUserId)) reloadMessagesAction({ userId: openUserId })
    }),
  )

  const selectors = createSelectors(
    subject,
    {
      error: ({ error }) => error,
      /** The newest first. */
      messagesIds: ({ users }, userId) => users.get(userId)?.messages.keys ?? noMessages,
      /** Whether there may be any, in a chat that has been read. One that is gone since has none. */
      hasMessages: ({ users }, userId) => {
        const dialog = users.get(userId)
        return dialog !== undefined && (dialog.messages.size > 0 || !dialog.run.isComplete)
      },
      /** Whether all that both have written is here. */
      isComplete: ({ users }, userId) => users.get(userId)?.run.isComplete ?? false,
      hasUnread: ({ users }, userId) => (users.get(userId)?.messages.unread.size ?? 0) > 0,
      isLoading: ({ users }, userId) => (users.get(userId)?.reads.size ?? 0) > 0,
      allMessagesLoaded: ({ users }, userId) => users.get(userId)?.run.hasOldest ?? false,
      errorsByMessageTag: ({ users }, userId) => errorsOf(users.get(userId)),
    },
    { isEqual: (before, after) => before === after || (isRecord(before) && isEqual(before, after)) },
  )

  return {
    store: { messages: current, messages$: stream },
    selectors: Object.assign(selectors, {
      /** One message as it changes; nothing once it is gone. The same stream for all who ask. */
      message$: (userId: string, tag: string): Observable<DialogMessage | undefined> =>
        subject.value.users.get(userId)?.messages.message$(tag) ?? noMessage$,
    }),
    actions: { ...actions, resetError: () => deps.resetError('messages.reset-error') },
    dispose: () => running.unsubscribe(),
  }
}
