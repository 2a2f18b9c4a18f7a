import { distinctUntilChanged, EMPTY, map, startWith, switchMap, takeWhile, timer } from 'rxjs'
import { getServerDate } from './server-time'
import { Session } from './session'
import { SECOND } from './utilities/duration'

/** Returns the time until `end` in ms, rounded down to whole seconds. Returns 0 after `end`. */
export const getTimeLeft = (end: number) => Math.max(0, Math.floor((end - getServerDate()) / SECOND) * SECOND)

/** Emits in the middle of each second. The displayed second is then right even if the timer is a little late. */
const ticksUntil = (end: number) => timer((Math.max(0, end - getServerDate()) + SECOND / 2) % SECOND, SECOND)

/**
 * Emits the time until `end` in ms: first at the subscription, then every second while the application is in the
 * foreground. Completes after 0.
 */
export const countdownTo$ = (end: number) =>
  Session.active$.pipe(
    switchMap((isActive) => (isActive ? ticksUntil(end).pipe(startWith(0)) : EMPTY)),
    startWith(0),
    map(() => getTimeLeft(end)),
    distinctUntilChanged(),
    takeWhile((timeLeft) => timeLeft > 0, true),
  )
