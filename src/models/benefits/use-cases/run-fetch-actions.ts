import { defer, tap } from 'rxjs'
import { outcomeOf } from '@/core/framework'
import type { FetchAction } from '../owned-goods'

/** Runs all fetches at the same time. Fails if one of them fails. */
export const runFetchActions = (fetches: Iterable<FetchAction>) =>
  defer(() => Promise.all(Array.from(fetches, (fetch) => outcomeOf(fetch, undefined)))).pipe(
    tap((outcomes) => {
      if (outcomes.some((outcome) => outcome !== 'done')) throw new Error('Not everything could be read')
    }),
  )
