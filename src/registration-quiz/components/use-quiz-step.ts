import { StackActions, useRoute } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { context } from '@/context'
import type { QuizResultEntry, TemporaryAnswer } from '@/models/quiz/quiz-state'
import { useParams } from '@/navigation/use-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { QuizFillingHelper } from '../flow/quiz-filling-helper'
import { useQuestionBackKey } from './go-back'

/**
 * Whether a screen is in the stack. A replaced screen isn't, although the user can press it until its animation ends.
 */
export const isScreenInStack = (navigation: ReturnType<typeof useStackNavigation>, key: string) =>
  navigation.getState().routes.some((route) => route.key === key)

/**
 * Returns a function that completes the quiz step. The function returns false if the user has already completed or left
 * the step.
 */
export const useCompleteQuizStep = () => {
  const navigation = useStackNavigation()
  const { key, name } = useRoute()
  const params = useParams<'FoodQuestion'>()
  const isEnded = useRef(false)

  return (answer?: QuizResultEntry) => {
    if (isEnded.current || !isScreenInStack(navigation, key)) return false
    isEnded.current = true
    params.onComplete?.(
      { replace: (next, its) => navigation.dispatch(StackActions.replace(next, { goBackProp: false, ...its })) },
      name,
      answer,
    )
    return true
  }
}

/** Returns the screen's question, the user's earlier answer, and a function that completes the step. */
export const useQuizQuestion = () => {
  const { name } = useRoute()
  const endStep = useCompleteQuizStep()
  useQuestionBackKey(name)
  const [{ questionId = 0, question, answers }] = useState(() => QuizFillingHelper.getQuestionParamsForRoute(name))

  return {
    question,
    answers,
    getHeldAnswer: () => context.quiz.selectors.temporaryAnswers[questionId],
    complete: (answerIds: number[], heldAnswer?: TemporaryAnswer) => {
      const isFirst = endStep({ questionId, answerIds })
      if (isFirst && heldAnswer !== undefined) {
        context.quiz.actions.setTemporaryAnswer({ questionId, answer: heldAnswer })
      }
      return isFirst
    },
  }
}
