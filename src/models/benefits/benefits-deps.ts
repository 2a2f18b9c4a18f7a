import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { BenefitsApi } from './benefits-api'
import { type BenefitsState, removeUserData, setError, update, updatePurchase } from './benefits-state'
import type { OwnedGoodsByKind } from './owned-goods'

export const createBenefitsReducers = (subject: BehaviorSubject<BenefitsState>) => ({
  update: createReducer('benefits.update', update, subject),
  setPurchase: createReducer('benefits.set-purchase', updatePurchase, subject),
  setError: createReducer('benefits.set-error', setError, subject),
  forgetPerson: createReducer('benefits.forget-person', removeUserData, subject),
})

export interface BenefitsDeps extends BenefitsApi, ActionWorkDeps, ReturnType<typeof createBenefitsReducers> {
  getState: () => BenefitsState
  stocks: OwnedGoodsByKind
}
