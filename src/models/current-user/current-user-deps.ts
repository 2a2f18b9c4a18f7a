import type { Observable } from 'rxjs'
import type { ActionWorkDeps } from '@/core/work'
import type { CurrentUserApi } from './current-user-api'
import type { createCurrentUserReducers } from './current-user-reducers'
import type { CurrentUserState } from './current-user-state'
import type { MediaApi } from './media/media-api'
import type { createMediaReducers } from './media/media-reducers'
import type { TotemApi } from './totem/totem-api'
import type { createTotemReducers } from './totem/totem-reducers'

/** What the model needs of the other models. */
export interface CurrentUserModelOptions {
  getCurrentUserId: () => string
  getCurrentUserId$: () => Observable<string>
  getToken: () => string
  fetchTasks: () => void
  logout: () => void
}

/** All requests of the model. Tests put their own answers in their place. */
export interface CurrentUserRequests extends CurrentUserApi, MediaApi, TotemApi {}

type Reducers = ReturnType<typeof createCurrentUserReducers> &
  ReturnType<typeof createMediaReducers> &
  ReturnType<typeof createTotemReducers>

/** All that a use case may touch. */
export interface CurrentUserDeps extends CurrentUserModelOptions, CurrentUserRequests, ActionWorkDeps, Reducers {
  getCurrentUserId: () => string
  getState: () => CurrentUserState
  /** Stores the state as it is now. */
  persist: () => void
  removeFromPersistence: () => void
}
