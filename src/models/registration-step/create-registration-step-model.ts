import { createReducer, createState, createUseCase, type Reducer, startActions } from '@/core/framework'
import { getStoredText, remove, StorageKeys, store } from '@/core/storage'
import { type ActionWorkDeps, latest, type Work } from '@/core/work'

/** The step of whoever has nothing left to do, in the stored form of every version. */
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
 * Where an unfinished registration goes on, also after a restart: the route to show next.
 * `REGISTRATION_COMPLETED` in the end, empty when there is none.
 */
export const createRegistrationStepModel = () => {
  const { subject, stream } = createState(getStoredText(StorageKeys.RegistrationStep) ?? '')
  const deps: RegistrationStepDeps = {
    setStep: createReducer('registration-step.set-registration-step', (_, step: string) => step, subject),
    reset: createReducer('registration-step.reset', () => '', subject),
    onFailure: () => {}, // nothing here can fail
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
