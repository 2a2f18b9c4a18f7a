import { createReducer, createState, createUseCase, type Reducer, startActions } from '@/core/framework'
import { getStoredText, remove, StorageKeys, store } from '@/core/storage'
import { type ActionWorkDeps, latest, type Work } from '@/core/work'

/** The step of a complete registration. Don't change this text, because phones have stored it. */
export const REGISTRATION_COMPLETED = 'App'

interface RegistrationStepDeps extends ActionWorkDeps {
  setStep: Reducer<string>
  reset: Reducer<void>
}

const { action: setRegistrationStepAction } = createUseCase(
  'registration-step.set-registration-step',
  latest((step: string, { deps, label }: Work<RegistrationStepDeps>) => {
    deps.setStep(label, step)
    store(StorageKeys.RegistrationStep, step)
  }),
)

const { action: resetAction } = createUseCase(
  'registration-step.reset',
  latest((_: void, { deps, label }: Work<RegistrationStepDeps>) => {
    deps.reset(label)
    remove(StorageKeys.RegistrationStep)
  }),
)

/**
 * The route where an unfinished registration continues, or `REGISTRATION_COMPLETED` after the registration. Otherwise
 * empty.
 */
export const createRegistrationStepModel = () => {
  const { subject, stream } = createState(getStoredText(StorageKeys.RegistrationStep) ?? '')
  const deps: RegistrationStepDeps = {
    setStep: createReducer('registration-step.set-registration-step', (_, step: string) => step, subject),
    reset: createReducer('registration-step.reset', () => '', subject),
    onFailure: () => {}, // does nothing, because the actions of this model can't fail
  }
  const actions = { setRegistrationStep: setRegistrationStepAction, reset: resetAction }
  const running = startActions(deps, actions)

  return {
    store: {
      get registrationStep() {
        return subject.value
      },
      registrationStep$: stream,
    },
    actions,
    dispose: () => running.unsubscribe(),
  }
}
