import { answerOf, listOf, number, wholeListOf } from '@/core/utilities/reading'
import { get, index, post } from '../leaves'
import { path } from '../path'
import {
  balance,
  faqIndex,
  faqPage,
  type MediaView,
  type QuizAnswers,
  type QuizResult,
  quizQuestions,
  totemStateConfig,
  totemsConfig,
} from '../records'

export const quiz = {
  questions: get(() => '/quiz/questions', quizQuestions),
  process: post<QuizResult, [body: QuizAnswers]>((body) => ({ to: '/quiz/process', body })),
  result: (userId: string) =>
    post((body: QuizResult & { userId: string }) => ({ to: path`/quiz/${userId}/result`, body })),
}

export const totems = {
  config: get(() => '/totems/config', totemsConfig),
  state: {
    config: get(() => '/totems/state/config', answerOf({ states: listOf(totemStateConfig) })),
  },
}

export const credits = {
  accounts: (userId: string) => ({
    balance: get(() => path`/credits/accounts/${userId}/balance`, answerOf({ balance: number })),
  }),
}

export const currencies = (userId: string) =>
  get(() => path`/currencies/${userId}`, answerOf({ currencies: wholeListOf(balance) }))

/** Analytics. The key is an event's name, or the installation's id for what a visitor does. */
export const annals = (key: string) => {
  const event = post((body: object) => ({ to: path`/annals/${key}`, body }))
  return { ...event, add: event.post, nouser: event, quizstep: event }
}

export const media = {
  views: (userId: string) => post((body: { views: MediaView[] }) => ({ to: path`/media/views/${userId}`, body })),
}

export const support = {
  faq: {
    quentra: {
      ...index(() => '/support/faq/quentra', faqIndex),
      ...get((pageId: string) => path`/support/faq/quentra/${pageId}`, faqPage),
    },
  },
}
