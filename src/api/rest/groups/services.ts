import { listOf, parseNumber, responseParser, strictListOf } from '@/core/utilities/parsing'
import { createGetEndpoint, createIndexEndpoint, createPostEndpoint } from '../endpoints'
import { path } from '../path'
import {
  parseCurrencyBalance,
  parseFaqIndex,
  parseFaqPage,
  parseQuizQuestions,
  parseTotemStateConfig,
  parseTotemsConfig,
  type QuizAnswers,
  type QuizResult,
  type ViewedPhotoOrVideo,
} from '../records'

export const quiz = {
  questions: createGetEndpoint(() => '/quiz/questions', parseQuizQuestions),
  process: createPostEndpoint<QuizResult, [body: QuizAnswers]>((body) => ({ to: '/quiz/process', body })),
  result: (userId: string) =>
    createPostEndpoint((body: QuizResult & { userId: string }) => ({ to: path`/quiz/${userId}/result`, body })),
}

export const totems = {
  config: createGetEndpoint(() => '/totems/config', parseTotemsConfig),
  state: {
    config: createGetEndpoint(() => '/totems/state/config', responseParser({ states: listOf(parseTotemStateConfig) })),
  },
}

export const credits = {
  accounts: (userId: string) => ({
    balance: createGetEndpoint(
      () => path`/credits/accounts/${userId}/balance`,
      responseParser({ balance: parseNumber }),
    ),
  }),
}

export const currencies = (userId: string) =>
  createGetEndpoint(
    () => path`/currencies/${userId}`,
    responseParser({ currencies: strictListOf(parseCurrencyBalance) }),
  )

/** Sends an analytics event. `key` is the event's name. For `nouser`, `key` is the id of this installation. */
export const annals = (key: string) => {
  const event = createPostEndpoint((body: object) => ({ to: path`/annals/${key}`, body }))
  return { ...event, add: event.post, nouser: event, quizstep: event }
}

export const media = {
  views: (userId: string) =>
    createPostEndpoint((body: { views: ViewedPhotoOrVideo[] }) => ({ to: path`/media/views/${userId}`, body })),
}

export const support = {
  faq: {
    quentra: {
      ...createIndexEndpoint(() => '/support/faq/quentra', parseFaqIndex),
      ...createGetEndpoint((pageId: string) => path`/support/faq/quentra/${pageId}`, parseFaqPage),
    },
  },
}
