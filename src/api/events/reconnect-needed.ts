import { distinctUntilChanged, filter, merge, skip } from 'rxjs'
import { isInForeground$ } from '@/core/foreground'
import { networkChanged$ } from '@/core/network-changed'

/** Emits when the application returns to the foreground, but not at launch. */
const cameBack$ = isInForeground$.pipe(distinctUntilChanged(), skip(1), filter(Boolean))

/**
 * Emits when the socket has to reconnect, for example after a change of the network. When the application returns to
 * the foreground, `isDoubtful` says whether a new socket is necessary.
 */
export const reconnectNeeded$ = (isDoubtful: () => boolean) =>
  merge(networkChanged$, cameBack$.pipe(filter(isDoubtful)))
