import { BehaviorSubject } from 'rxjs'
import { enteredForeground$ } from './foreground'
import { DAY } from './utilities/duration'

/**
 * Hermes, the JavaScript engine, has a cache of time-zone offsets. This list has more dates than the cache has entries,
 * so it replaces the whole cache.
 */
const dates = Array.from({ length: 40 }, (_, index) => Date.UTC(2030, 0) + index * 30 * DAY)

const offsetAt = (time: number) => new Date(time).getTimezoneOffset()

const offset$ = new BehaviorSubject(offsetAt(Date.now()))

/**
 * In minutes. Emits how far the phone's time is behind UTC, and again each time the application comes to the
 * foreground.
 */
export const timeZoneOffset$ = offset$.asObservable()

/**
 * Updates the time zone each time the application comes to the foreground. Hermes, the JavaScript engine, doesn't
 * notice a new time zone itself.
 */
export const keepTimeZoneCurrent = () =>
  enteredForeground$.subscribe(() => {
    dates.forEach(offsetAt)
    offset$.next(offsetAt(Date.now()))
  })
