import { useEffect, useReducer, useState } from 'react'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { waitBeforeRetry } from '@/core/retries'
import { QUIZ_RESULT_TIME_LIMIT } from '@/models/quiz/quiz-state'

/** In ms. The animation continues for this time after the server's response, so that the user sees it. */
const SHOW_TIME = 3000
/** In ms. After this time the screen says that it takes longer than usual. */
const QUIET_TIME = 8000

/**
 * Sends the user's answers to the server, which determines the user's totem. Then calls `goOn`. Failed requests are
 * retried.
 */
export const useQuizProcessing = (goOn: () => void) => {
  const [hasFailed, setHasFailed] = useState(false)
  const [isSlow, setIsSlow] = useState(false)
  const [attempt, tryAgain] = useReducer((count: number) => count + 1, 1)

  // biome-ignore lint/correctness/useExhaustiveDependencies: sends the answers once for each attempt, not after each render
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
