import { defer, retry, tap } from 'rxjs'
import { outcomeOf } from '@/core/framework'
import { nextGoodMoment } from '@/core/tries'
import type { Fetch } from '../stocks'

/** Reads until all of it is known, however long that takes, or so many times. */
export const readAll = (fetches: Iterable<Fetch>, tries = Number.POSITIVE_INFINITY) =>
  defer(() => Promise.all(Array.from(fetches, (fetch) => outcomeOf(fetch, undefined)))).pipe(
    tap((outcomes) => {
      if (outcomes.some((outcome) => outcome !== 'done')) throw new Error('Not everything could be read')
    }),
    retry({ count: tries - 1, delay: (_, failures) => nextGoodMoment(failures) }),
  )
