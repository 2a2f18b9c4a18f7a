import { errorMessageOf } from '@/core/errors'
import { createSelectors, createState, LoadState, startActions } from '@/core/framework'
import { Session } from '@/core/session'
import { remove, StorageKeys } from '@/core/storage'
import { signedInToExistingAccount$, signedOut$ } from '@/models/auth/auth-news'
import { type QuizApi, quizApi } from './quiz-api'
import { createQuizReducers, type QuizDeps } from './quiz-reducers'
import { restoreQuiz } from './quiz-state'
import { resetTemporaryAnswersAction, setQuizResultAction, setTemporaryAnswerAction } from './use-cases/answers'
import { fetchQuizQuestionsAction } from './use-cases/fetch-quiz-questions'
import { processQuizResultAction } from './use-cases/process-quiz-result'
import { sendQuizResultAction } from './use-cases/send-quiz-result'

/**
 * The storage keys to remove when the user signs in to an existing account. The stored name is kept, because the
 * account may have no name.
 */
const storedAnswers = [
  StorageKeys.Pronouns,
  StorageKeys.QuizResult,
  StorageKeys.QuizProcessedResult,
  StorageKeys.QuizTemporaryAnswers,
  StorageKeys.QuizStep,
]

/** The model of the registration quiz: the questions, the answers so far, and the result from the server. */
export const createQuizModel = (
  { getCurrentUserId }: { getCurrentUserId: () => string },
  restApi: QuizApi = quizApi,
) => {
  const { subject, stream, current } = createState(restoreQuiz())
  const reducers = createQuizReducers(subject)
  const deps: QuizDeps = {
    ...restApi,
    ...reducers,
    getState: () => subject.value,
    onFailure: (label, error) => reducers.setError(label, { error: errorMessageOf(error) }),
  }
  const catalogueDeps: QuizDeps = {
    ...deps,
    onFailure: (label, error) =>
      reducers.setError(label, { error: errorMessageOf(error), questionsLoadState: LoadState.Rejected }),
  }
  const personalActions = {
    sendQuizResult: sendQuizResultAction,
    setQuizResult: setQuizResultAction,
    processQuizResult: processQuizResultAction,
    setTemporaryAnswer: setTemporaryAnswerAction,
    resetTemporaryAnswers: resetTemporaryAnswersAction,
  }
  const catalogueActions = { fetchQuizQuestions: fetchQuizQuestionsAction }
  const running = startActions({ ...deps, getCurrentUserId }, personalActions)
  running.add(startActions(catalogueDeps, catalogueActions))
  running.add(
    signedOut$.subscribe(({ hasSuccessor }) => {
      if (!hasSuccessor) reducers.forgetPerson('auth.logout')
    }),
  )
  running.add(
    signedInToExistingAccount$.subscribe(() => {
      reducers.forgetPerson('auth.sign-in')
      for (const key of storedAnswers) remove(key)
    }),
  )
  running.add(
    Session.begun$.subscribe(() => {
      if (subject.value.questionsLoadState !== LoadState.Initial) reducers.setLoadState('session', LoadState.Initial)
    }),
  )

  return {
    store: { quiz: current, quiz$: stream },
    selectors: createSelectors(subject, {
      questions: ({ questions }) => questions,
      result: ({ result }) => result,
      processedResult: ({ processedResult }) => processedResult,
      temporaryAnswers: ({ temporaryAnswers }) => temporaryAnswers,
      questionsLoadState: ({ questionsLoadState }) => questionsLoadState,
      error: ({ error }) => error,
    }),
    actions: { ...personalActions, ...catalogueActions },
    dispose: () => running.unsubscribe(),
  }
}
