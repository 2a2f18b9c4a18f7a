import { useEffect, useReducer, useState } from 'react'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { waitBeforeRetry } from '@/core/retries'
import { QUIZ_RESULT_TIME_LIMIT } from '@/models/quiz/quiz-state'

/** The animation is worth a look, also when the answer comes at once. */
const SHOW_TIME = 3000
/** Nobody waits longer without a word. */
const QUIET_TIME = 8000

/** Lets the answers be turned into a totem, then goes on. When that fails it is tried again, also by hand. */
export const useQuizProcessing = (goOn: () => void) => {
  const [hasFailed, setHasFailed] = useState(false)
  const [isSlow, setIsSlow] = useState(false)
  const [attempt, tryAgain] = useReducer((count: number) => count + 1, 1)

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt begins once, however often the screen is drawn
  useEffect(() => {
    const { selectors, actions } = context.quiz
    let isGone = false
    const giveUp = () => setHasFailed(true)
    let timer = setTimeout(giveUp, QUIZ_RESULT_TIME_LIMIT)
    const goNext = () => {
      clearTimeout(timer)
      if (isGone) return
      setHasFailed(false)
      timer = setTimeout(goOn, SHOW_TIME)
    }

    setHasFailed(false)
    setIsSlow(false)
    const slowness = setTimeout(setIsSlow, QUIET_TIME, true)
    outcomeOf(actions.processQuizResult, { result: selectors.result, goNext }).then((outcome) => {
      if (outcome === 'failed' && !isGone) giveUp()
    })
    return () => {
      isGone = true
      clearTimeout(timer)
      clearTimeout(slowness)
    }
  }, [attempt])

  useEffect(() => {
    if (!hasFailed) return
    const waiting = waitBeforeRetry().subscribe(tryAgain)
    return () => waiting.unsubscribe()
  }, [hasFailed])

  return { hasFailed, isSlow, tryAgain }
}
