import { defer, tap } from 'rxjs'
import { outcomeOf } from '@/core/framework'
import type { Fetch } from '../stocks'

/** Fails unless all of it could be read. */
export const readAll = (fetches: Iterable<Fetch>) =>
  defer(() => Promise.all(Array.from(fetches, (fetch) => outcomeOf(fetch, undefined)))).pipe(
    tap((outcomes) => {
      if (outcomes.some((outcome) => outcome !== 'done')) throw new Error('Not everything could be read')
    }),
  )
