import { firstValueFrom, map, race, timer } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { errorText } from '@/core/errors'
import { type ActionOptions, createUseCase, promisifyAction } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { retryForHalfMinute } from '@/core/retries'
import { latest, signedInUserChanged$, type Work } from '@/core/work'
import type { QuizDeps } from '../quiz-reducers'
import { type ProcessedQuizResult, QUIZ_RESULT_TIME_LIMIT } from '../quiz-state'

export interface SendQuizResultPayload extends ActionOptions {
  userId: string
  result: ProcessedQuizResult & { userId: string }
  onAccepted?: () => void
  onError?: (error: string) => void
}

export const { action: sendQuizResultAction } = createUseCase(
  'quiz.send-quiz-result',
  latest(async ({ userId, result, onAccepted, onError }: SendQuizResultPayload, work: Work<QuizDeps>) => {
    const { deps } = work
    try {
      await makeSure(work, {
        write: () => deps.sendQuizResult(userId, result).pipe(withNetworkTimeout()),
        check: () => deps.getTotem(userId).pipe(map((totem) => totem?.id === result.totemId)),
        retry: retryForHalfMinute,
      })
    } catch (error) {
      onError?.(errorText(error))
      throw error
    }
    onAccepted?.()
  }),
)

type Send = (payload: SendQuizResultPayload) => void
type Delivery = Omit<SendQuizResultPayload, 'options' | 'onAccepted'>

const deliver = async (send: Send, payload: Delivery) => {
  let isAccepted = false
  const onAccepted = () => {
    isAccepted = true
  }
  await firstValueFrom(
    race(promisifyAction(send, { ...payload, onAccepted }), timer(QUIZ_RESULT_TIME_LIMIT), signedInUserChanged$),
  )
  return isAccepted
}

/** Whether the server accepts each quiz result of the signed-in user. The keys are the results as JSON. */
const deliveries = new Map<string, Promise<boolean>>()
signedInUserChanged$.subscribe(() => deliveries.clear())

/**
 * Sends a quiz result, unless the same result is being sent or was accepted. Resolves with true if the server accepts
 * the result in time.
 */
export const sendQuizResultOnce = (send: Send, payload: Delivery) => {
  const key = JSON.stringify(payload.result)
  const delivery =
    deliveries.get(key) ??
    deliver(send, payload).then((isAccepted) => {
      if (!isAccepted) deliveries.delete(key)
      return isAccepted
    })
  deliveries.set(key, delivery)
  return delivery
}
