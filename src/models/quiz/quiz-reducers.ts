import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { QuizApi } from './quiz-api'
import {
  type QuizState,
  removeUserData,
  resetTemporaryAnswers,
  setError,
  setLoadState,
  setProcessedQuizResult,
  setQuizQuestions,
  setQuizResult,
  setTemporaryAnswer,
} from './quiz-state'

export const createQuizReducers = (subject: BehaviorSubject<QuizState>) => ({
  setQuizQuestions: createReducer('quiz.set-quiz-quiestions', setQuizQuestions, subject),
  setQuizResult: createReducer('quiz.set-quiz-result', setQuizResult, subject),
  setProcessedResult: createReducer('quiz.set-quiz-processed-result', setProcessedQuizResult, subject),
  setError: createReducer('quiz.set-error', setError, subject),
  setLoadState: createReducer('quiz.set-load-state', setLoadState, subject),
  setTemporaryAnswer: createReducer('quiz.set-temporary-answer', setTemporaryAnswer, subject),
  resetTemporaryAnswers: createReducer('quiz.reset-temporary-answers', resetTemporaryAnswers, subject),
  forgetPerson: createReducer('quiz.forget-person', removeUserData, subject),
})

export interface QuizDeps extends QuizApi, ActionWorkDeps, ReturnType<typeof createQuizReducers> {
  getState: () => QuizState
}
