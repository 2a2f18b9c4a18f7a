import { useRef } from 'react'
import { resetQuizTemporaryData } from '@/components/quiz/reset-quiz-temporary-data'
import { RegistrationQuizRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { trackQuizRestarted } from '../../quiz-events'

/** Returns `cancel` and `restart`. Each of them closes the dialog and calls `onComplete`. Later calls do nothing. */
export const useRestartQuizDialog = () => {
  const navigation = useStackNavigation()
  const { onComplete } = useParams<'RestartQuizModal'>()
  const isOver = useRef(false)

  const endWith = (leave: () => void) => () => {
    if (isOver.current) return
    isOver.current = true
    leave()
    onComplete?.()
  }

  return {
    cancel: endWith(() => navigation.goBack()),
    restart: endWith(() => {
      resetQuizTemporaryData()
      trackQuizRestarted()
      // Closes the dialog and the quiz results below it.
      navigation.reset({ index: 0, routes: [{ name: RegistrationQuizRoutes.NameQuestion }] })
    }),
  }
}
