import { firstValueFrom, race, timer } from 'rxjs'
import { errorText } from '@/core/errors'
import { type ActionOptions, createUseCase, promisifyAction } from '@/core/framework'
import { whileSomebodyWaits } from '@/core/tries'
import { latest, type Work } from '@/core/work'
import type { QuizDeps } from '../quiz-reducers'
import { PATIENCE, type ProcessedQuizResult } from '../quiz-state'

export interface SendQuizResult extends ActionOptions {
  userId: string
  result: ProcessedQuizResult & { userId: string }
  onAccepted?: () => void
  onError?: (error: string) => void
}

export const { action: sendQuizResultAction } = createUseCase(
  'quiz.send-quiz-result',
  latest(async ({ userId, result, onAccepted, onError }: SendQuizResult, { deps, request }: Work<QuizDeps>) => {
    try {
      await request(() => deps.sendQuizResult(userId, result), whileSomebodyWaits)
    } catch (error) {
      onError?.(errorText(error))
      throw error
    }
    onAccepted?.()
  }),
)

/** Resolves with whether the back end took the result: when the sending has ended, or when it takes too long. */
export const deliverQuizResult = async (
  send: (payload: SendQuizResult) => void,
  payload: Omit<SendQuizResult, 'options' | 'onAccepted'>,
) => {
  let isAccepted = false
  const onAccepted = () => {
    isAccepted = true
  }
  await firstValueFrom(race(promisifyAction(send, { ...payload, onAccepted }), timer(PATIENCE)))
  return isAccepted
}
