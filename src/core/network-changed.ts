import { distinctUntilChanged, filter, map, pairwise, Subject } from 'rxjs'
import { NetInfo } from './net-info'

/**
 * Emits when the phone changes its type of connection, such as from Wi-Fi to mobile data. Also emits when a lost
 * connection is back. Open sockets may be dead after such a change.
 */
export const networkChanged$ = NetInfo.connectionType$.pipe(
  distinctUntilChanged(),
  pairwise(),
  filter(([before, now]) => before !== 'unknown' && now !== 'none'),
  map(() => undefined),
)

/** Emits when an open socket turns out to be dead. The other sockets may be dead, too. */
export const deadSocketFound$ = new Subject<void>()
