import { type ComponentType, useEffect } from 'react'
import { context } from '@/context'
import { LoadState } from '@/core/framework'
import { useStream } from '@/hooks'
import { nestedRoutes } from '@/navigation/navigator-tree'
import type { QuizStepParams } from '@/navigation/route-params'
import { RegistrationQuizRoutes as Quiz, RootRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { BackSwipeArea } from '@/registration-quiz/components/back-swipe-area'
import { QuizHeader } from '@/registration-quiz/components/quiz-header'
import { QuizLoadingScreen } from '@/registration-quiz/components/quiz-loading-screen'
import { defaultQuizScreenOptions, restartQuizScreenOptions } from '@/registration-quiz/components/quiz-screen-options'
import { onComplete } from '@/registration-quiz/flow/on-complete'
import { NameQuestion } from '@/registration-quiz/screens/name-question/name-question'
import { PronounsQuestion } from '@/registration-quiz/screens/pronouns-question/pronouns-question'
import * as questions from '@/registration-quiz/screens/questions/questions'
import { QuizResults } from '@/registration-quiz/screens/quiz-results/quiz-results'
import { RestartQuizModal } from '@/registration-quiz/screens/restart-quiz-modal/restart-quiz-modal'
import { ResultsLoader } from '@/registration-quiz/screens/results-loader/results-loader'
import { ShareResults } from '@/registration-quiz/screens/share-results/share-results'
import { SignUpAndSave } from '@/registration-quiz/screens/sign-up-and-save/sign-up-and-save'
import { WelcomeAppScreen } from '@/registration-quiz/screens/welcome-app/welcome-app-screen'
import { type ScreenDefinition, type ScreenDefinitions, ScreenStack } from './screen-stack'

const initialParams = { onComplete }

const step = (component: ComponentType): ScreenDefinition<QuizStepParams> => ({
  component,
  options: defaultQuizScreenOptions,
  initialParams,
})

/** A quiz step that shows a loading view until the questions are loaded. */
const question = (Question: ComponentType) =>
  step(() => {
    const questions = useStream(context.quiz.selectors.questions$)
    return questions.length > 0 ? <Question /> : <QuizLoadingScreen />
  })

const screens: ScreenDefinitions<Quiz> = {
  [Quiz.NameQuestion]: step(NameQuestion),
  [Quiz.WelcomeApp]: step(WelcomeAppScreen),
  [Quiz.PronounsQuestion]: step(PronounsQuestion),
  [Quiz.FoodQuestion]: question(questions.FoodQuestion),
  [Quiz.FriendsQuestion]: question(questions.FriendsQuestion),
  [Quiz.SelfDescriptionQuestion]: question(questions.SelfDescriptionQuestion),
  [Quiz.HeadOrHeartQuestion]: question(questions.HeadOrHeartQuestion),
  [Quiz.DescribesYouQuestion]: question(questions.DescribesYouQuestion),
  [Quiz.ConflictsQuestion]: question(questions.ConflictsQuestion),
  [Quiz.PartnerQuestion]: question(questions.PartnerQuestion),
  [Quiz.SayQuestion]: question(questions.SayQuestion),
  [Quiz.DailyRoutineQuestion]: question(questions.DailyRoutineQuestion),
  [Quiz.GenderNeutralQuestion]: question(questions.GenderNeutralQuestion),
  [Quiz.SocialLifeQuestion]: question(questions.SocialLifeQuestion),
  [Quiz.YourTypeQuestion]: question(questions.YourTypeQuestion),
  [Quiz.PartyQuestion]: question(questions.PartyQuestion),
  [Quiz.MusicArtistQuestion]: question(questions.MusicArtistQuestion),
  [Quiz.ResultsLoader]: step(ResultsLoader),
  [Quiz.QuizResults]: step(QuizResults),
  [Quiz.ShareResults]: step(ShareResults),
  [Quiz.SignUpAndSave]: { component: SignUpAndSave, options: defaultQuizScreenOptions },
  [Quiz.RestartQuizModal]: { component: RestartQuizModal, options: restartQuizScreenOptions },
}

/** The registration quiz. It continues at the step that the user had reached, or starts with the first one. */
export const RegistrationQuizScreens = () => {
  const { initialRouteName = Quiz.NameQuestion } = useParams<'RegistationQuiz'>()

  useEffect(() => {
    const { selectors, actions } = context.quiz
    if (selectors.questionsLoadState === LoadState.Initial) actions.fetchQuizQuestions()
  }, [])

  return (
    <>
      <BackSwipeArea>
        <ScreenStack
          routes={nestedRoutes[RootRoutes.RegistationQuiz]}
          screens={screens}
          initialRouteName={initialRouteName}
        />
      </BackSwipeArea>
      <QuizHeader initialRouteName={initialRouteName} />
    </>
  )
}
