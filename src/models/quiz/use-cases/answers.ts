import { createUseCase } from '@/core/framework'
import { remove, StorageKeys, store } from '@/core/storage'
import { latest, type Work } from '@/core/work'
import type { QuizDeps } from '../quiz-reducers'
import type { QuizResultEntry, TemporaryAnswer } from '../quiz-state'

export const { action: setQuizResultAction } = createUseCase(
  'quiz.send-quiz-result.set-quiz-result',
  latest((entry: QuizResultEntry, { deps }: Work<QuizDeps>) => {
    deps.setQuizResult('quiz.send-quiz-result', entry)
    store(StorageKeys.QuizResult, deps.getState().result)
  }),
)

export const { action: setTemporaryAnswerAction } = createUseCase(
  'quiz.set-temporary-answer.set-temporary-answer',
  latest((answer: { questionId: number; answer: TemporaryAnswer }, { deps }: Work<QuizDeps>) => {
    deps.setTemporaryAnswer('quiz.set-temporary-answer', answer)
    store(StorageKeys.QuizTemporaryAnswers, deps.getState().temporaryAnswers)
  }),
)

export const { action: resetTemporaryAnswersAction } = createUseCase(
  'quiz.reset-temporary-answers.reset-temporary-answers',
  latest((_: void, { deps }: Work<QuizDeps>) => {
    deps.resetTemporaryAnswers('quiz.reset-temporary-answers')
    store(StorageKeys.QuizTemporaryAnswers, {})
    remove(StorageKeys.QuizProcessedResult)
  }),
)
