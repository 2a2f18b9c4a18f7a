import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import type { CurrentUserState } from '../current-user-state'

const setKnownTotems = (
  state: CurrentUserState,
  knownTotems: Partial<CurrentUserState['knownTotems']>,
): CurrentUserState => ({ ...state, knownTotems: { ...state.knownTotems, ...knownTotems } })

const setActiveOutfitsTab = (
  state: CurrentUserState,
  tab: Partial<CurrentUserState['activeOutfitsTab']>,
): CurrentUserState => ({ ...state, activeOutfitsTab: { ...state.activeOutfitsTab, ...tab } })

export const createTotemReducers = (subject: BehaviorSubject<CurrentUserState>) => ({
  setKnownTotems: createReducer('current-user.set-known-totems', setKnownTotems, subject),
  setActiveOutfitsTab: createReducer('current-user.set-active-outfits-tab', setActiveOutfitsTab, subject),
})
