import { useEffect, useState } from 'react'
import { Navigator } from '@/navigation/navigator'
import { RegistrationQuizRoutes } from '@/navigation/routes'
import { isProgressBarVisible, progressCalculator } from '../flow/quiz-steps'
import { GoBackButton, headerColorsOnLightScreens } from './go-back-button'
import { ProgressBar } from './progress-bar'

const quizRoutes = Object.values(RegistrationQuizRoutes)

/**
 * The progress bar and the back arrow. They aren't part of a quiz screen, so they stay visible when the screen changes.
 */
export const QuizHeader = ({ initialRouteName }: { initialRouteName: RegistrationQuizRoutes }) => {
  const [route, setRoute] = useState(initialRouteName)

  useEffect(() => {
    const following = Navigator.screenChanged$.subscribe(() => {
      const quizRoute = quizRoutes.find((name) => name === Navigator.currentRoute)
      if (quizRoute) setRoute(quizRoute)
    })
    return () => following.unsubscribe()
  }, [])

  if (!isProgressBarVisible(route)) return null
  return (
    <>
      <ProgressBar progress={progressCalculator(route)} colorOnLightGround={headerColorsOnLightScreens[route]} />
      <GoBackButton route={route} />
    </>
  )
}
