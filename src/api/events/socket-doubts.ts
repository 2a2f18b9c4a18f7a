import { distinctUntilChanged, filter, merge, skip, skipWhile } from 'rxjs'
import { Session } from '@/core/session'
import { networkChanged$ } from '../network-changed'

/** The first time is the start, not a return. */
const isBack$ = Session.active$.pipe(
  distinctUntilChanged(),
  skipWhile((isActive) => !isActive),
  skip(1),
  filter(Boolean),
)

/** Moments to begin anew: on another network, or back in front of the user while there is reason for doubt. */
export const socketDoubts$ = (isDoubtful: () => boolean) => merge(networkChanged$, isBack$.pipe(filter(isDoubtful)))
