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

/** Returns the errors of all failed messages in a chat. The keys are the tags of the messages. */
const errorsOf = (dialog: DialogHistory | undefined) => {
  const errors: Record<string, { errorType: MessagesError }> = {}
  for (const tag of dialog?.messages.unsettled ?? []) {
    const message = dialog?.messages.get(tag)
    const errorType = message && sendingErrorOf(message)
    if (errorType) errors[tag] = { errorType }
  }
  return errors
}

/** Creates the model of the user's one-to-one chats. */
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
    // During a long outage, server events are lost. So all loaded chats are marked as outdated, and the most recently
    // opened chat is fetched again.
    wsEvents.longOutages$.subscribe(() => {
      const { users, openUserId } = subject.value
      for (const { run } of users.values()) run.markOutdated()
      if (openUserId && users.has(openUserId)) reloadMessagesAction({ userId: openUserId })
    }),
  )

  const selectors = createSelectors(
    subject,
    {
      error: ({ error }) => error,
      /** The tags of the messages to show, newest first. A tag identifies a message on the phone. */
      messagesIds: ({ users }, userId) => users.get(userId)?.messages.keys ?? noMessages,
      /** Whether the chat has messages, or may have some that aren't loaded yet. False if the chat isn't in memory. */
      hasMessages: ({ users }, userId) => {
        const dialog = users.get(userId)
        return dialog !== undefined && (dialog.messages.size > 0 || !dialog.run.isComplete)
      },
      /** Whether the entire history of the chat is loaded. */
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
      /**
       * Emits the message now and after each change, or undefined if the message isn't loaded. If the chat isn't in
       * memory, emits undefined and completes.
       */
      message$: (userId: string, tag: string): Observable<DialogMessage | undefined> =>
        subject.value.users.get(userId)?.messages.message$(tag) ?? noMessage$,
    }),
    actions: { ...actions, resetError: () => deps.resetError('messages.reset-error') },
    dispose: () => running.unsubscribe(),
  }
}
