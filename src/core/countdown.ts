import { distinctUntilChanged, EMPTY, map, startWith, switchMap, takeWhile, timer } from 'rxjs'
import { getServerDate } from './server-time'
import { Session } from './session'
import { SECOND } from './utilities/duration'

/** Milliseconds until then, without the part of a second; 0 once it is over. */
export const getTimeLeft = (end: number) => Math.max(0, Math.floor((end - getServerDate()) / SECOND) * SECOND)

/** Ticks in the middle of each second, where a late one still tells the right number. */
const ticksUntil = (end: number) => timer((Math.max(0, end - getServerDate()) + SECOND / 2) % SECOND, SECOND)

/**
 * What is left until then: at once, and each second while the application is in front. It reads the clock, so after a
 * break it is right at once. Ends with 0.
 */
export const countdownTo$ = (end: number) =>
  Session.active$.pipe(
    switchMap((isActive) => (isActive ? ticksUntil(end).pipe(startWith(0)) : EMPTY)),
    startWith(0),
    map(() => getTimeLeft(end)),
    distinctUntilChanged(),
    takeWhile((timeLeft) => timeLeft > 0, true),
  )
