import { firstValueFrom, ReplaySubject } from 'rxjs'
import { createAuthModel } from '@/models/auth/create-auth-model'
import { createCurrentUserModel } from '@/models/current-user/create-current-user-model'
import { createQuizModel } from '@/models/quiz/create-quiz-model'
import { createRegistrationStepModel } from '@/models/registration-step/create-registration-step-model'
import { createStreamingModel } from '@/models/streaming/create-streaming-model'
import type { createTasksModel } from '@/models/tasks/create-tasks-model'
import type { createTotemsModel } from '@/models/totems/create-totems-model'
import { createLazyObject } from './lazy-object'

export interface LaunchContext {
  auth: ReturnType<typeof createAuthModel>
  currentUser: ReturnType<typeof createCurrentUserModel>
  quiz: ReturnType<typeof createQuizModel>
  registrationStep: ReturnType<typeof createRegistrationStepModel>
  streaming: ReturnType<typeof createStreamingModel>
}

const getCurrentUserId = () => launchContext.auth.selectors.userId

interface LaterModels {
  tasks: ReturnType<typeof createTasksModel>
  totems: ReturnType<typeof createTotemsModel>
}
/** The models that `launchContext` needs from `context`. Emits as soon as `context` is loaded. */
export const contextLoaded$ = new ReplaySubject<LaterModels>(1)

/** The models that the launch needs first. Use this, not `context`, in code that loads before the first text. */
export const launchContext: LaunchContext = createLazyObject<LaunchContext>({
  auth: () =>
    createAuthModel({
      sendQuizResult: launchContext.quiz.actions.sendQuizResult,
      updateUser: launchContext.currentUser.actions.updateUser,
      updateKnownTotems: launchContext.currentUser.actions.updateKnownTotems,
      setRegistrationStep: launchContext.registrationStep.actions.setRegistrationStep,
      resetRegistrationStep: launchContext.registrationStep.actions.reset,
      getTotemsConfig: async () => (await firstValueFrom(contextLoaded$)).totems.selectors.totems,
      getQuizResult: () => launchContext.quiz.selectors.processedResult,
      getStreamingJWT: () => launchContext.streaming.selectors.jwt,
    }),
  currentUser: () =>
    createCurrentUserModel({
      getCurrentUserId,
      getCurrentUserId$: () => launchContext.auth.selectors.userId$,
      getToken: () => launchContext.auth.selectors.token,
      fetchTasks: async () => (await firstValueFrom(contextLoaded$)).tasks.actions.fetchTasks(),
      logout: () => launchContext.auth.actions.logout(),
    }),
  quiz: () => createQuizModel({ getCurrentUserId }),
  registrationStep: createRegistrationStepModel,
  streaming: () => createStreamingModel({ getCurrentUserId }),
})
