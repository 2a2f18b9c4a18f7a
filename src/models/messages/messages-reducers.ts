import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import { createMutatingReducer } from '@/models/chat/create-mutating-reducer'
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
  addMessages: createMutatingReducer('messages.add-messages', state.addMessages, subject),
  receiveMessage: createMutatingReducer('messages.hear-message', state.receiveMessage, subject),
  addPage: createMutatingReducer('messages.add-page', state.addMessagesPage, subject),
  updateMessage: createMutatingReducer('messages.update-message', state.updateMessage, subject),
  updateProgress: createMutatingReducer('messages.update-progress', state.updateProgress, subject),
  editMessage: createMutatingReducer('messages.edit-messages', state.editMessage, subject),
  removeMessage: createMutatingReducer('messages.remove-message', state.removeMessage, subject),
  markAsRead: createMutatingReducer('messages.mark-as-read', state.markAsRead, subject),
  readAllUnreadMessages: createMutatingReducer(
    'messages.read-all-unread-messages',
    state.readAllUnreadMessages,
    subject,
  ),
  setReactions: createMutatingReducer('messages.add-reaction', state.setReactions, subject),
  setIsLoading: createMutatingReducer('messages.set-is-loading', state.setChatIsLoading, subject),
  setOpenUser: createReducer('messages.set-open-user', setOpenUser, subject),
  setError: createReducer('messages.set-error', setError, subject),
  resetError: createReducer<MessagesState>('messages.reset-error', resetError, subject),
  /** Notifies subscribers that a chat was loaded from storage or removed. */
  tell: createReducer<MessagesState>('messages.tell', (before) => ({ ...before }), subject),
  forget: createReducer<MessagesState>('messages.reset', ({ users }) => ({ users }), subject),
})
