import { LoadState } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import { createPeopleList } from '../people/people-list'
import type { PeopleState } from '../people/people-state'
import type { UserEvent } from '../people/user-event'

export enum ContactsError {
  Unknown = 'Unknown',
}

export interface ContactsState extends PeopleState {
  loadState: LoadState
  /** The newest error. It stays until the state is reset. */
  error?: ContactsError
}

/** Whether a user event is a chat. The server's list of chats also contains matches without messages. */
const isChat = ({ payload }: UserEvent) => payload?.['text-id'] !== 'match-added'

export const restoreContacts = (): ContactsState => ({
  people: createPeopleList({
    key: StorageKeys.Contacts,
    name: 'contacts',
    isPruned: (event) => !isChat(event), // `leaveIfDeleted` decides whether to remove a chat
    isListed: isChat,
  }),
  loadState: LoadState.Initial,
})

/** Whether the server has a chat with a person. False if the chat has ended and exists only on the phone. */
export const hasChat = ({ people }: ContactsState, userId: string) =>
  people.isListed(userId) && people.get(userId)?.['event-id'] !== ''

export const setLoadState = (state: ContactsState, loadState: LoadState): ContactsState => ({ ...state, loadState })

export const setError = (state: ContactsState, { error }: { error: ContactsError }): ContactsState => ({
  ...state,
  error,
  loadState: LoadState.Rejected,
})

export const reset = ({ people }: ContactsState): ContactsState => {
  people.clear()
  return { people, loadState: LoadState.Initial }
}
