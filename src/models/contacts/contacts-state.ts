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
  /** The last failure. Stays until a reset. */
  error?: ContactsError
}

/** Until somebody writes, the server lists a match among the chats, too, with a notice in place of a message. */
const isChat = ({ payload }: UserEvent) => payload?.['text-id'] !== 'match-added'

export const restoreContacts = (): ContactsState => ({
  people: createPeopleList({
    key: StorageKeys.Contacts,
    name: 'contacts',
    isPruned: (event) => !isChat(event), // a chat may stay
    isListed: isChat,
  }),
  loadState: LoadState.Initial,
})

/** One that has ended on the server may stay here. That doesn't count: its person may be a match anew. */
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
