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
  /** Finds out anew whether somebody stands among the matches. */
  relistMatch: (payload: { userId: string }) => void
  removeMessages: (payload: { userId: string }) => void
  /** Brings the messages up to date. */
  readMessages: (payload: { userId: string }) => Promise<ActionOutcome>
  /** Whether there may be any, once they have been read. */
  hasMessages: (userId: string) => boolean
}

export interface ContactsDeps extends PeopleDeps, ContactsModelOptions, ReturnType<typeof createContactsReducers> {
  getCurrentUserId: () => string
}
