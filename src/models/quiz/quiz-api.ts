import { map } from 'rxjs'
import { api } from '@/api/rest'
import type { QuizQuestion, QuizResult } from '@/api/rest/records'
import { config } from '@/core/configuration'
import { orBuiltIn } from '@/models/catalogue/or-built-in'
import { createQuizQuestions } from '@/resources/catalogues/quiz-questions'
import type { QuizResultEntry } from './quiz-state'

const builtIn = () => ({ questions: createQuizQuestions(config.config.endpoints['resource-host']) })

/**
 * Whether the response has all questions, and answers for each of them. Otherwise, the user couldn't finish the quiz.
 */
const isComplete = (answer: { questions: QuizQuestion[] }) =>
  answer.questions.every(({ answers }) => answers.length > 0) &&
  builtIn().questions.every(({ id }) => answer.questions.some((question) => question.id === id))

export const fallBackToBuiltInQuestions = orBuiltIn(builtIn, isComplete)

export const getQuizQuestions = () => api.quiz.questions.get$().pipe(fallBackToBuiltInQuestions)

export const processQuizResult = (result: QuizResultEntry[]) =>
  api.quiz.process.post$({ result }).pipe(
    map(({ response }) => {
      if (!response?.totemId) throw new Error('The quiz result is unusable')
      return response
    }),
  )

export const sendQuizResult = (userId: string, body: QuizResult & { userId: string }) =>
  api.quiz.result(userId).post$(body)

/** Fetches the account's totem, which shows whether the server has received the quiz result. */
export const getTotem = (userId: string) => api.user(userId).totems.get$()

export const quizApi = { getQuizQuestions, processQuizResult, sendQuizResult, getTotem }

export type QuizApi = typeof quizApi
