import type { QuizAnswer } from '@/api/rest/records'
import { context } from '@/context'
import { Annals } from '@/core/analytics'
import { load, StorageKeys } from '@/core/storage'
import type { QuizResultEntry } from '@/models/quiz/quiz-state'
import { RegistrationQuizRoutes } from '@/navigation/routes'
import { palette } from '@/resources/theme/palette'
import { quizSteps } from './quiz-steps'

export interface QuizQuestionParams {
  questionId?: number
  question?: string
  answers: (QuizAnswer & { image?: string; textColor?: string })[]
}

const {
  NameQuestion,
  PronounsQuestion,
  FoodQuestion,
  FriendsQuestion,
  PartyQuestion,
  MusicArtistQuestion,
  DescribesYouQuestion,
} = RegistrationQuizRoutes

const routesWithPictures: string[] = [FoodQuestion, FriendsQuestion, PartyQuestion, MusicArtistQuestion]
const answerColors = [palette.springGreen, '#F200F7', '#00D9F7', '#F7ED00']

const questionOf = (route: string) => {
  const questionId = quizSteps[route]?.questionId
  return context.quiz.selectors.questions.find(({ id }) => id === questionId)
}

const getQuestionParamsForRoute = (route: string): QuizQuestionParams => {
  const { id, question, answers = [] } = questionOf(route) ?? {}
  return {
    questionId: id,
    question,
    answers: answers.map((answer, position) => ({
      ...answer,
      ...(routesWithPictures.includes(route) && { image: answer.meta?.image }),
      ...(route === DescribesYouQuestion && { textColor: answerColors[position] }),
    })),
  }
}

const setQuestionResult = (answer?: QuizResultEntry) => {
  if (answer) context.quiz.actions.setQuizResult(answer)
}

const reportedAnswer = (route: string, answer?: QuizResultEntry) => {
  if (route === NameQuestion) return load(StorageKeys.UserName)
  if (route === PronounsQuestion) return load(StorageKeys.Pronouns)
  const chosen = questionOf(route)?.answers.filter(({ id }) => answer?.answerIds.includes(id)) ?? []
  return chosen.map(({ text }) => text)
}

let lastReport = Promise.resolve()

/** Sends a completed step to analytics. Each step waits for the previous one, so that their order is correct. */
const trackQuizStep = (route: string, answer?: QuizResultEntry) => {
  const analytics = quizSteps[route]?.analytics
  if (!analytics) return
  const { step, field } = analytics
  const value = reportedAnswer(route, answer)
  lastReport = lastReport.then(async () => Annals.trackQuizStep({ step, [field]: await value }))
}

export const QuizFillingHelper = { getQuestionParamsForRoute, setQuestionResult, trackQuizStep }
