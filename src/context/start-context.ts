import { firstValueFrom, ReplaySubject } from 'rxjs'
import { createAuthModel } from '@/models/auth/create-auth-model'
import { createCurrentUserModel } from '@/models/current-user/create-current-user-model'
import { createQuizModel } from '@/models/quiz/create-quiz-model'
import { createRegistrationStepModel } from '@/models/registration-step/create-registration-step-model'
import { createStreamingModel } from '@/models/streaming/create-streaming-model'
import type { createTasksModel } from '@/models/tasks/create-tasks-model'
import type { createTotemsModel } from '@/models/totems/create-totems-model'
import { createRegistry } from './registry'

export interface StartContext {
  auth: ReturnType<typeof createAuthModel>
  currentUser: ReturnType<typeof createCurrentUserModel>
  quiz: ReturnType<typeof createQuizModel>
  registrationStep: ReturnType<typeof createRegistrationStepModel>
  streaming: ReturnType<typeof createStreamingModel>
}

const getCurrentUserId = () => startContext.auth.selectors.userId

interface LaterModels {
  tasks: ReturnType<typeof createTasksModel>
  totems: ReturnType<typeof createTotemsModel>
}
/** `context` brings these. Whoever needs one before waits for it. */
export const laterModels = new ReplaySubject<LaterModels>(1)

/**
 * The models that say who is here and where to start. Only what runs before the first text takes them from here;
 * everything else has them, and all others, in `context`.
 */
export const startContext: StartContext = createRegistry<StartContext>({
  auth: () =>
    createAuthModel({
      sendQuizResult: startContext.quiz.actions.sendQuizResult,
      updateUser: startContext.currentUser.actions.updateUser,
      updateKnownTotems: startContext.currentUser.actions.updateKnownTotems,
      setRegistrationStep: startContext.registrationStep.actions.setRegistrationStep,
      resetRegistrationStep: startContext.registrationStep.actions.reset,
      getTotemsConfig: async () => (await firstValueFrom(laterModels)).totems.selectors.totems,
      getQuizResult: () => startContext.quiz.selectors.processedResult,
      getStreamingJWT: () => startContext.streaming.selectors.jwt,
    }),
  currentUser: () =>
    createCurrentUserModel({
      getCurrentUserId,
      getCurrentUserId$: () => startContext.auth.selectors.userId$,
      getToken: () => startContext.auth.selectors.token,
      fetchTasks: async () => (await firstValueFrom(laterModels)).tasks.actions.fetchTasks(),
      logout: () => startContext.auth.actions.logout(),
    }),
  quiz: () => createQuizModel({ getCurrentUserId }),
  registrationStep: createRegistrationStepModel,
  streaming: () => createStreamingModel({ getCurrentUserId }),
})
