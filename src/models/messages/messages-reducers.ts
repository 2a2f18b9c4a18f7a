import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import { createReducerInPlace } from '@/models/chat/create-reducer-in-place'
import type { MessagesError } from './messages-error'
import type { MessagesState } from './messages-state'
import * as state from './messages-state'

const setOpenUser = (before: MessagesState, { userId }: { userId: string }): MessagesState => ({
  ...before,
  openUserId: userId,
})
const setError = (before: MessagesState, { error }: { error: MessagesError }): MessagesState => ({ ...before, error })
const resetError = ({ error: _, ...before }: MessagesState): MessagesState => before

export const createMessagesReducers = (subject: BehaviorSubject<MessagesState>) => ({
  addMessages: createReducerInPlace('messages.add-messages', state.addMessages, subject),
  hearMessage: createReducerInPlace('messages.hear-message', state.hearMessage, subject),
  addPage: createReducerInPlace('messages.add-page', state.addPage, subject),
  updateMessage: createReducerInPlace('messages.update-message', state.updateMessage, subject),
  updateProgress: createReducerInPlace('messages.update-progress', state.updateProgress, subject),
  editMessage: createReducerInPlace('messages.edit-messages', state.editMessage, subject),
  removeMessage: createReducerInPlace('messages.remove-message', state.removeMessage, subject),
  markAsRead: createReducerInPlace('messages.mark-as-read', state.markAsRead, subject),
  readAllUnreadMessages: createReducerInPlace(
    'messages.read-all-unread-messages',
    state.readAllUnreadMessages,
    subject,
  ),
  setReactions: createReducerInPlace('messages.add-reaction', state.setReactions, subject),
  setIsLoading: createReducerInPlace('messages.set-is-loading', state.setIsLoading, subject),
  setOpenUser: createReducer('messages.set-open-user', setOpenUser, subject),
  setError: createReducer('messages.set-error', setError, subject),
  resetError: createReducer<MessagesState>('messages.reset-error', resetError, subject),
  /** A dialog was read from the store, or removed. */
  tell: createReducer<MessagesState>('messages.tell', (before) => ({ ...before }), subject),
  forget: createReducer<MessagesState>('messages.reset', ({ users }) => ({ users }), subject),
})
