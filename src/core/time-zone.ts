import { BehaviorSubject } from 'rxjs'
import { enteredForeground$ } from './foreground'
import { DAY } from './utilities/duration'

/**
 * More dates than Hermes caches time-zone offsets for. It caches an offset for a range of dates, so these are far enough
 * apart to need one each.
 */
const dates = Array.from({ length: 40 }, (_, index) => Date.UTC(2030, 0) + index * 30 * DAY)

const offsetAt = (time: number) => new Date(time).getTimezoneOffset()

const offset$ = new BehaviorSubject(offsetAt(Date.now()))

/** In minutes. Emits when the user comes back to the application in another time zone. */
export const timeZoneOffset$ = offset$.asObservable()

/** Hermes doesn't notice a new time zone, so this replaces all offsets in its cache whenever the user comes back. */
export const keepTimeZoneCurrent = () =>
  enteredForeground$.subscribe(() => {
    dates.forEach(offsetAt)
    offset$.next(offsetAt(Date.now()))
  })
