import type { Observable } from 'rxjs'
import type { ActionWorkDeps } from '@/core/work'
import type { CurrentUserApi } from './current-user-api'
import type { createCurrentUserReducers } from './current-user-reducers'
import type { CurrentUserState } from './current-user-state'
import type { MediaApi } from './media/media-api'
import type { createMediaReducers } from './media/media-reducers'
import type { TotemApi } from './totem/totem-api'
import type { createTotemReducers } from './totem/totem-reducers'

/** Functions of other models that this model calls. */
export interface CurrentUserModelOptions {
  getCurrentUserId: () => string
  getCurrentUserId$: () => Observable<string>
  getToken: () => string
  fetchTasks: () => void
  logout: () => void
}

/** All requests of the model. Tests can replace them. */
export interface CurrentUserRequests extends CurrentUserApi, MediaApi, TotemApi {}

type Reducers = ReturnType<typeof createCurrentUserReducers> &
  ReturnType<typeof createMediaReducers> &
  ReturnType<typeof createTotemReducers>

export interface CurrentUserDeps extends CurrentUserModelOptions, CurrentUserRequests, ActionWorkDeps, Reducers {
  getCurrentUserId: () => string
  getState: () => CurrentUserState
  persist: () => void
  removeFromPersistence: () => void
}
