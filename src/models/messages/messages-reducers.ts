import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import type { MessagesError } from './messages-error'
import type { MessagesState } from './messages-state'
import * as state from './messages-state'

/** A dialog changes in place. The state is another one, so that its followers look again. */
const inPlace =
  <Payload>(change: (payload: Payload) => void) =>
  (before: MessagesState, payload: Payload): MessagesState => {
    change(payload)
    return { ...before }
  }

const setOpenUser = (before: MessagesState, { userId }: { userId: string }): MessagesState => ({
  ...before,
  openUserId: userId,
})
const setError = (before: MessagesState, { error }: { error: MessagesError }): MessagesState => ({ ...before, error })
const resetError = ({ error: _, ...before }: MessagesState): MessagesState => before

export const createMessagesReducers = (subject: BehaviorSubject<MessagesState>) => ({
  addMessages: createReducer('messages.add-messages', inPlace(state.addMessages), subject),
  addPage: createReducer('messages.add-page', inPlace(state.addPage), subject),
  updateMessage: createReducer('messages.update-message', inPlace(state.updateMessage), subject),
  updateProgress: createReducer('messages.update-progress', inPlace(state.updateProgress), subject),
  editMessage: createReducer('messages.edit-messages', inPlace(state.editMessage), subject),
  removeMessage: createReducer('messages.remove-message', inPlace(state.removeMessage), subject),
  markAsRead: createReducer('messages.mark-as-read', inPlace(state.markAsRead), subject),
  readAllUnreadMessages: createReducer(
    'messages.read-all-unread-messages',
    inPlace(state.readAllUnreadMessages),
    subject,
  ),
  setReactions: createReducer('messages.add-reaction', inPlace(state.setReactions), subject),
  setIsLoading: createReducer('messages.set-is-loading', inPlace(state.setIsLoading), subject),
  setOpenUser: createReducer('messages.set-open-user', setOpenUser, subject),
  setError: createReducer('messages.set-error', setError, subject),
  resetError: createReducer<MessagesState>('messages.reset-error', resetError, subject),
  /** A dialog was read from the store, or removed. */
  tell: createReducer<MessagesState>('messages.tell', (before) => ({ ...before }), subject),
  forget: createReducer<MessagesState>('messages.reset', ({ users }) => ({ users }), subject),
})
