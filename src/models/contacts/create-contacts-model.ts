import { createServerEventListener, type WsEventPayloads, WsEventType } from '@/api/events'
import { UserEventType } from '@/core/enums'
import { createSelectors, createState, startActions } from '@/core/framework'
import { signedOut$ } from '@/models/auth/auth-news'
import { createPeopleApi } from '../people/people-api'
import { hasFetchFailed, isFirstFetchPending, mergeAndResendReadMarks } from '../people/people-state'
import { otherUserIdOf } from '../people/user-event'
import { contactsActions } from './contacts-actions'
import { type ContactsDeps, type ContactsModelOptions, createContactsReducers } from './contacts-reducers'
import { ContactsError, hasChat, restoreContacts } from './contacts-state'
import { updateLastMessage } from './last-message'

const onEvent = createServerEventListener('contacts')

/** Creates the model of the user's list of one-to-one chats. Each chat contains only its newest message. */
export const createContactsModel = (
  partners: ContactsModelOptions,
  restApi = createPeopleApi(UserEventType.Contact),
) => {
  const { subject, stream, current } = createState(restoreContacts())
  const reducers = createContactsReducers(subject)

  const merge = mergeAndResendReadMarks(() => subject.value, reducers.merge, contactsActions.markAsRead)

  /** Changes chats, and updates the list of matches. That list hides people who have a chat with the user. */
  const changeChats = (userIds: string[], change: () => void) => {
    const isChat = (userId: string) => hasChat(subject.value, userId)
    const before = userIds.filter(isChat)
    change()
    for (const userId of userIds) if (isChat(userId)) partners.removeMatch({ userId })
    for (const userId of before) if (!isChat(userId)) partners.relistMatch({ userId })
  }
  const deps: ContactsDeps = {
    ...partners,
    ...restApi,
    ...reducers,
    merge: (label, page) => {
      const { people } = subject.value
      const unlisted = people.missingFrom(page).filter(people.isListed)
      changeChats([...page.people.keys()], () => merge(label, page))
      for (const userId of unlisted) endChat(label, userId)
    },
    add: (label, chat) => changeChats([chat.userId], () => reducers.add(label, chat)),
    getState: () => subject.value,
    onFailure: (label) => reducers.setError(label, { error: ContactsError.Unknown }),
  }
  const running = startActions(deps, contactsActions)

  /** Call this when the server has removed a chat and its match. */
  const endChat = (label: string, userId: string) => {
    const chat = subject.value.people.get(userId)
    if (chat) reducers.add(label, { userId, event: { ...chat, 'event-id': '', _isUnlisted: false } })
    else reducers.remove(label, { userId }) // prevents a running `addContact` from adding the chat
    partners.removeMatch({ userId })
    if (chat) contactsActions.leaveIfDeleted({ userId })
  }

  const changeMessage = (
    change: WsEventPayloads[WsEventType.MessageRemoved] | WsEventPayloads[WsEventType.MessageUpdated],
    label: string,
  ) => {
    const { senderId, recipientId } = change
    const userId = senderId === partners.getCurrentUserId() ? recipientId : senderId
    const event = updateLastMessage(subject.value.people.get(userId), change)
    if (event) reducers.add(label, { userId, event })
  }
  running.add(
    onEvent(WsEventType.UserEventsAdded, (event) => {
      if (event.type !== UserEventType.Contact) return
      contactsActions.addContact({ userId: otherUserIdOf(event, partners.getCurrentUserId()), event })
    }),
  )
  running.add(
    onEvent(WsEventType.UserEventsRemoved, (event, label) => {
      if (event.type !== UserEventType.Contact) return
      endChat(label, otherUserIdOf(event, partners.getCurrentUserId()))
    }),
  )
  running.add(onEvent(WsEventType.MessageUpdated, changeMessage))
  running.add(
    onEvent(WsEventType.MessageRemoved, (change, label) => {
      changeMessage(change, label)
      const { senderId: userId } = change
      if (userId === partners.getCurrentUserId()) return
      const chat = subject.value.people.get(userId)
      if (!chat) reducers.remove(label, { userId }) // prevents a running `addContact` from adding the chat
      // Only the server knows whether the removed message was unread. So the number of unread messages is fetched
      // again.
      if (chat?.stack !== 0) contactsActions.fetchContacts()
    }),
  )
  running.add(signedOut$.subscribe(() => contactsActions.reset()))

  return {
    store: { contacts: current, contacts$: stream },
    selectors: createSelectors(subject, {
      contactsIds: ({ people }) => people.ids,
      hasChat,
      isContact: ({ people }, userId) => people.isListed(userId),
      contactById: ({ people }, userId) => people.get(userId),
      loadState: ({ loadState }) => loadState,
      unreadMessages: ({ people }) => people.unread,
      error: ({ error }) => error,
      isUnknown: hasFetchFailed,
      isFirstFetchPending,
    }),
    actions: contactsActions,
    dispose: () => running.unsubscribe(),
  }
}
