import { useNavigation } from '@react-navigation/native'
import { useRef } from 'react'
import { resetQuizTemporaryData } from '@/components/quiz/reset-quiz-temporary-data'
import { RegistrationQuizRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import type { QuizNavigation } from '../../components/use-quiz-step'
import { reportRetry } from '../../quiz-events'

/** The two ways out of the sheet. It closes first; then whoever opened it hears of it, once. */
export const useRestartSheet = () => {
  const navigation = useNavigation<QuizNavigation>()
  const { onComplete } = useParams<{ onComplete: () => void }>()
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
      reportRetry()
      // The sheet goes, and so do the results beneath it.
      navigation.reset({ index: 0, routes: [{ name: RegistrationQuizRoutes.NameQuestion }] })
    }),
  }
}
