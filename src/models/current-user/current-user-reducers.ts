import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import {
  type CurrentUserState,
  changeBadge,
  editUserRecord,
  removeFinishedEdits,
  reset,
  resetError,
  setError,
  updateUserRecord,
} from './current-user-state'

export const createCurrentUserReducers = (subject: BehaviorSubject<CurrentUserState>) => ({
  update: createReducer('current-user.update', updateUserRecord, subject),
  edit: createReducer('current-user.edit', editUserRecord, subject),
  settle: createReducer('current-user.settle', removeFinishedEdits, subject),
  changeBadge: createReducer('current-user.change-badge', changeBadge, subject),
  setError: createReducer('current-user.set-error', setError, subject),
  resetError: createReducer('current-user.reset-error', resetError, subject),
  reset: createReducer('current-user.reset', reset, subject),
})
