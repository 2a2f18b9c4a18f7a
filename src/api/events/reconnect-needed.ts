import { distinctUntilChanged, filter, merge, skip } from 'rxjs'
import { isInForeground$ } from '@/core/foreground'
import { networkChanged$ } from '@/core/network-changed'

/** Not at the start: the first connection is on its way then. */
const cameBack$ = isInForeground$.pipe(distinctUntilChanged(), skip(1), filter(Boolean))

/** Moments to begin anew: on another network, or back in front of the user while there is reason for doubt. */
export const reconnectNeeded$ = (isDoubtful: () => boolean) =>
  merge(networkChanged$, cameBack$.pipe(filter(isDoubtful)))
