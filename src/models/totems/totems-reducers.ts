import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import type { WorkDeps } from '@/core/work'
import type { TotemsApi } from './totems-api'
import { setConfigLoadState, setError, setTotemStatesConfig, setTotemsConfig, type TotemsState } from './totems-state'

export const createTotemsReducers = (subject: BehaviorSubject<TotemsState>) => ({
  setTotemsConfig: createReducer('totems.set-totems-config', setTotemsConfig, subject),
  setTotemStatesConfig: createReducer('totems.set-totem-states-config', setTotemStatesConfig, subject),
  setError: createReducer('totems.set-error', setError, subject),
  setConfigLoadState: createReducer('totems.set-config-load-state', setConfigLoadState, subject),
})

export interface TotemsDeps extends TotemsApi, WorkDeps, ReturnType<typeof createTotemsReducers> {
  getState: () => TotemsState
}
