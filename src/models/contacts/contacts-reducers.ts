import type { BehaviorSubject } from 'rxjs'
import { type ActionOutcome, createReducer } from '@/core/framework'
import { addOrReplacePerson, markAsRead, mergePeoplePage, type PeopleDeps, removePerson } from '../people/people-state'
import { type ContactsState, reset, setError, setLoadState } from './contacts-state'

export const createContactsReducers = (subject: BehaviorSubject<ContactsState>) => ({
  merge: createReducer('contacts.initialize', mergePeoplePage<ContactsState>, subject),
  add: createReducer('contacts.add-contact', addOrReplacePerson<ContactsState>, subject),
  remove: createReducer('contacts.delete-contact', removePerson<ContactsState>, subject),
  markAsRead: createReducer('contacts.mark-as-read', markAsRead<ContactsState>, subject),
  setLoadState: createReducer('contacts.set-load-state', setLoadState, subject),
  setError: createReducer('contacts.set-error', setError, subject),
  reset: createReducer('contacts.reset', reset, subject),
})

export interface ContactsModelOptions {
  getCurrentUserId: () => string
  removeMatch: (payload: { userId: string }) => void
  /** Updates whether a person is visible in the list of matches. */
  relistMatch: (payload: { userId: string }) => void
  removeMessages: (payload: { userId: string }) => void
  /** Fetches messages of the chat that the phone doesn't have. */
  readMessages: (payload: { userId: string }) => Promise<ActionOutcome>
  /** Whether the chat has messages. Call this after `readMessages`. */
  hasMessages: (userId: string) => boolean
}

export interface ContactsDeps extends PeopleDeps, ContactsModelOptions, ReturnType<typeof createContactsReducers> {
  getCurrentUserId: () => string
}
