import { distinctUntilChanged, filter, map, pairwise, Subject } from 'rxjs'
import { NetInfo } from './net-info'

/**
 * The phone is on another network than before, or on one again. A socket that only listens may have died on the way
 * without knowing it.
 */
export const networkChanged$ = NetInfo.connectionType$.pipe(
  distinctUntilChanged(),
  pairwise(),
  filter(([before, now]) => before !== 'unknown' && now !== 'none'),
  map(() => undefined),
)

/** A socket has turned out to be dead though nobody had closed it. The others may be, too. */
export const deadSocketFound$ = new Subject<void>()
