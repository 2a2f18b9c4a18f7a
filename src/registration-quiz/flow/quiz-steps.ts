import type { QuizStepRecord } from '@/core/analytics'
import type { QuizDestination } from '@/navigation/route-params'
import { AuthRoutes, RegistrationQuizRoutes, RootRoutes } from '@/navigation/routes'

const Quiz = RegistrationQuizRoutes

type AnswerField = Exclude<keyof QuizStepRecord, 'step'>

/** The quiz steps with a question, in their order. Each step has the name of its answer in analytics. */
const askingSteps: [route: RegistrationQuizRoutes, field: AnswerField][] = [
  [Quiz.NameQuestion, 'name'],
  [Quiz.PronounsQuestion, 'pronouns'],
  [Quiz.FoodQuestion, 'food'],
  [Quiz.FriendsQuestion, 'actor'],
  [Quiz.SelfDescriptionQuestion, 'soundsLikeYou'],
  [Quiz.HeadOrHeartQuestion, 'brainOrHeart'],
  [Quiz.DescribesYouQuestion, 'character'],
  [Quiz.ConflictsQuestion, 'conflicts'],
  [Quiz.PartnerQuestion, 'idealPartner'],
  [Quiz.SayQuestion, 'quote'],
  [Quiz.DailyRoutineQuestion, 'routines'],
  [Quiz.GenderNeutralQuestion, 'tolerance'],
  [Quiz.SocialLifeQuestion, 'socialLife'],
  [Quiz.YourTypeQuestion, 'traits'],
  [Quiz.PartyQuestion, 'party'],
  [Quiz.MusicArtistQuestion, 'artist'],
]
/** The number of steps before the server's questions. These steps ask for the name and the pronouns. */
const STEPS_BEFORE_QUESTIONS = 2

interface QuizStep {
  next?: QuizDestination
  /** The step to go back to. Undefined if the user can't go back. */
  back?: QuizDestination
  /** The completed part of the quiz, from 0 to 1. After the final question, it is above 1. */
  progress?: number
  isBarVisible?: boolean
  questionId?: number
  analytics?: { step: number; field: AnswerField }
}

const progressAt = (position: number) => (position + 1) / askingSteps.length

const asking = askingSteps.map(([route, field], position): [RegistrationQuizRoutes, QuizStep] => [
  route,
  {
    next: askingSteps[position + 1]?.[0] ?? Quiz.ResultsLoader,
    back: askingSteps[position - 1]?.[0] ?? AuthRoutes.Initial,
    progress: progressAt(position),
    isBarVisible: true,
    questionId: position < STEPS_BEFORE_QUESTIONS ? undefined : position - STEPS_BEFORE_QUESTIONS + 1,
    analytics: { step: position + 1, field },
  },
])

const end = askingSteps.length

export const quizSteps: Partial<Record<string, QuizStep>> = {
  ...Object.fromEntries(asking),
  [Quiz.WelcomeApp]: { next: Quiz.PronounsQuestion, progress: progressAt(1) },
  [Quiz.ResultsLoader]: { next: Quiz.QuizResults, progress: progressAt(end) },
  [Quiz.QuizResults]: { next: Quiz.SignUpAndSave, progress: progressAt(end + 1) },
  [Quiz.ShareResults]: { next: Quiz.SignUpAndSave, progress: progressAt(end + 2) },
  [Quiz.SignUpAndSave]: { next: RootRoutes.App, progress: progressAt(end + 3) },
}

export const progressCalculator = (route: string) => quizSteps[route]?.progress
export const isProgressBarVisible = (route: string) => quizSteps[route]?.isBarVisible ?? false
