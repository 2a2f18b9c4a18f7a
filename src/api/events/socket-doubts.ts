import { distinctUntilChanged, filter, map, merge, pairwise, skip } from 'rxjs'
import { NetInfo } from '@/core/net-info'
import { Session } from '@/core/session'

/** The phone is on another network than before, or on one again. */
const networkChanged$ = NetInfo.connectionType$.pipe(
  distinctUntilChanged(),
  pairwise(),
  filter(([before, now]) => before !== 'unknown' && now !== 'none'),
)

const isBack$ = Session.active$.pipe(distinctUntilChanged(), skip(1), filter(Boolean))

/**
 * Moments after which a socket may be dead without knowing it: it only listens, so a tunnel or a night's sleep can end
 * it unnoticed. `isQuiet` says whether nothing has been heard for long.
 */
export const socketDoubts$ = (isQuiet: () => boolean) =>
  merge(networkChanged$, isBack$.pipe(filter(isQuiet))).pipe(map(() => undefined))
