import { type ComponentType, useEffect } from 'react'
import { BehaviorSubject } from 'rxjs'
import { useStream } from '@/hooks'
import { QuizWaiting } from '@/registration-quiz/components/quiz-waiting'

const screens$ = new BehaviorSubject<ComponentType | undefined>(undefined)

/** The quiz loads as a whole, so that no question waits for its code; for visitors before they ask for it. */
export const loadQuiz = async () => {
  const { RegistrationQuizScreens } = await import('./registration-quiz-screens')
  screens$.next(RegistrationQuizScreens)
}

export const RegistationQuizStack = () => {
  const Screens = useStream(screens$)

  useEffect(() => {
    if (!Screens) loadQuiz()
  }, [Screens])

  return Screens ? <Screens /> : <QuizWaiting />
}
