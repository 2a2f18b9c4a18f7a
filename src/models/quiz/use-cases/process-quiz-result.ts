import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { createUseCase } from '@/core/framework'
import { retryForHalfMinute } from '@/core/retries'
import { StorageKeys, store } from '@/core/storage'
import { latest, type Work } from '@/core/work'
import type { QuizDeps } from '../quiz-reducers'
import type { QuizResultEntry } from '../quiz-state'

interface Payload {
  result: QuizResultEntry[]
  goNext: () => void
}

/**
 * Requests the totem and the mental age for the answers, and then calls `goNext`. If the request fails, `error` is set.
 */
export const { action: processQuizResultAction } = createUseCase(
  'quiz.process-quiz-result',
  latest(async ({ result, goNext }: Payload, { deps, label, request }: Work<QuizDeps>) => {
    deps.setError(label, { error: null }) // resets the error, so that screens notice if the same error occurs again
    const processed = await request(() => deps.processQuizResult(result).pipe(withNetworkTimeout()), retryForHalfMinute)

    deps.setProcessedResult(label, processed)
    goNext()
    const { totemId, level, mentalAge } = processed
    Annals.trackEventWithoutAuth(AnnalsEvents.TutorialCompletion, { totem: totemId, color: level, mentalAge })
    store(StorageKeys.QuizProcessedResult, processed)
  }),
)
