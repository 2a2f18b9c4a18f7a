import { getServerDate } from '../server-time'

export const SECOND = 1000
export const MINUTE = 60 * SECOND
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

const numberPattern = '(\\d+(?:\\.\\d+)?)'
/** Matches an ISO 8601 duration without years and months, such as "P1DT12H". */
const iso = new RegExp(
  `^P(?:${numberPattern}W)?(?:${numberPattern}D)?(?:T(?:${numberPattern}H)?(?:${numberPattern}M)?(?:${numberPattern}S)?)?$`,
)
/** Matches a duration such as "36:00" (hours and minutes), "12:00:30", or "1.12:00:00" with days. */
const timeSpan = new RegExp(`^()(?:(\\d+)\\.)?(\\d+):(\\d+)(?::${numberPattern})?$`)
const units = [7 * DAY, DAY, HOUR, MINUTE, SECOND]

/** Parses a duration from the server, and returns it in ms. Returns 0 for an invalid text. */
export const parseDuration = (duration: string) => {
  if (/^\d+$/.test(duration)) return Number(duration)
  const [, ...parts] = iso.exec(duration) ?? timeSpan.exec(duration) ?? []
  return parts.reduce((sum, part, index) => sum + Number(part || 0) * (units[index] ?? 0), 0)
}

const dayOf = (time: number) => Math.floor(time / DAY)

/** Returns the number of days from today until the day of a timestamp, in UTC. Negative if that day is in the past. */
export const countDaysUntil = (time: number) => dayOf(time) - dayOf(getServerDate())

export enum TimeLeftPattern {
  default = 'HH:mm:ss',
  short = 'HH:mm',
}

/**
 * Formats the remaining time, such as "01:30:00" or "01:30". Leaves out whole days. The short format only shows "00:00"
 * if `isExpired` is true, or if `timeLeft` is negative or NaN.
 */
export const transformTimeLeftToFormat = (timeLeft: number, pattern: TimeLeftPattern, isExpired: boolean) => {
  const isOver = isExpired || !(timeLeft >= 0)
  const clock = new Date(timeLeft > 0 ? timeLeft % DAY : 0).toISOString().slice(11, 11 + pattern.length)
  return clock === '00:00' && !isOver ? '00:01' : clock
}

/** Formats the time until a date, with one or two units: "6d 23h", "5h 12m" or "12m". */
export const formatTimeLeft = (expirationAt: string) => {
  const timeLeft = Math.max(0, Date.parse(expirationAt) - getServerDate()) || 0
  const [days, hours, minutes] = [timeLeft / DAY, (timeLeft % DAY) / HOUR, (timeLeft % HOUR) / MINUTE].map(Math.floor)
  if (days) return `${days}d ${hours}h`
  return hours ? `${hours}h ${minutes}m` : `${minutes}m`
}
