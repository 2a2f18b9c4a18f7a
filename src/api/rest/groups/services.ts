import { get, index, post } from '../leaves'
import { path } from '../path'
import type {
  Balance,
  FaqIndex,
  FaqPage,
  MediaView,
  QuizAnswers,
  QuizQuestion,
  QuizResult,
  TotemStateConfig,
  TotemsConfig,
} from '../records'

export const quiz = {
  questions: get<{ questions: QuizQuestion[] }>(() => '/quiz/questions'),
  process: post<QuizResult, [body: QuizAnswers]>((body) => ({ to: '/quiz/process', body })),
  result: (userId: string) =>
    post((body: QuizResult & { userId: string }) => ({ to: path`/quiz/${userId}/result`, body })),
}

export const totems = {
  config: get<TotemsConfig>(() => '/totems/config'),
  state: {
    config: get<{ states: TotemStateConfig[] }>(() => '/totems/state/config'),
  },
}

export const credits = {
  accounts: (userId: string) => ({
    balance: get<{ balance: number }>(() => path`/credits/accounts/${userId}/balance`),
  }),
}

export const currencies = (userId: string) => get<{ currencies: Balance[] }>(() => path`/currencies/${userId}`)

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
      ...index<FaqIndex>(() => '/support/faq/quentra'),
      ...get<FaqPage, [pageId: string]>((pageId) => path`/support/faq/quentra/${pageId}`),
    },
  },
}
