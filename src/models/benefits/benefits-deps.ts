import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { BenefitsApi } from './benefits-api'
import { type BenefitsState, forgetPerson, setError, setPurchase, update } from './benefits-state'
import type { Stocks } from './stocks'

export const createBenefitsReducers = (subject: BehaviorSubject<BenefitsState>) => ({
  update: createReducer('benefits.update', update, subject),
  setPurchase: createReducer('benefits.set-purchase', setPurchase, subject),
  setError: createReducer('benefits.set-error', setError, subject),
  forgetPerson: createReducer('benefits.forget-person', forgetPerson, subject),
})

export interface BenefitsDeps extends BenefitsApi, ActionWorkDeps, ReturnType<typeof createBenefitsReducers> {
  getState: () => BenefitsState
  stocks: Stocks
}
