import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { CurrentUserTotem } from '../current-user/current-user-state'
import type { TotemCatalogue } from '../totems/totems-config'
import { defaultState, setLoadState, type UnityState } from './unity-state'

const initialize = (_: UnityState, state: UnityState) => state
const reset = () => defaultState()

export const createUnityReducers = (subject: BehaviorSubject<UnityState>) => ({
  initialize: createReducer('unity.initialize', initialize, subject),
  reset: createReducer('unity.reset', reset, subject),
  setLoadState: {
    animations: createReducer('unity.set-animation-load-state', setLoadState, subject),
    skinsData: createReducer('unity.set-skin-load-state', setLoadState, subject),
    accessories: createReducer('unity.set-load-accessory-state', setLoadState, subject),
    leathers: createReducer('unity.set-load-leather-state', setLoadState, subject),
    eyes: createReducer('unity.set-load-eyes-state', setLoadState, subject),
    items: createReducer('unity.set-item-load-state', setLoadState, subject),
  },
})

export interface UnityDeps extends ActionWorkDeps, ReturnType<typeof createUnityReducers> {
  getState: () => UnityState
  getCurrentUserTotem: () => Partial<CurrentUserTotem>
  getTotemsConfig: () => TotemCatalogue['totems']
}
