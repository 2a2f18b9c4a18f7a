import { distinctUntilChanged, filter, merge, skip } from 'rxjs'
import { Session } from '@/core/session'
import { networkChanged$ } from '../network-changed'

const isBack$ = Session.active$.pipe(distinctUntilChanged(), skip(1), filter(Boolean))

/** Moments to leave a socket that may be dead: on another network, or back after a long sleep without an event. */
export const socketDoubts$ = (isQuiet: () => boolean) => merge(networkChanged$, isBack$.pipe(filter(isQuiet)))
