import { getServerDate } from '../server-time'

export const SECOND = 1000
export const MINUTE = 60 * SECOND
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

const numberPattern = '(\\d+(?:\\.\\d+)?)'
/** "P1DT12H" */
const iso = new RegExp(
  `^P(?:${numberPattern}W)?(?:${numberPattern}D)?(?:T(?:${numberPattern}H)?(?:${numberPattern}M)?(?:${numberPattern}S)?)?$`,
)
/** "36:00", "12:00:30" and, with days, "1.12:00:00" */
const timeSpan = new RegExp(`^()(?:(\\d+)\\.)?(\\d+):(\\d+)(?::${numberPattern})?$`)
const units = [7 * DAY, DAY, HOUR, MINUTE, SECOND]

/** Reads a duration as the back end writes it, or a plain number of milliseconds. Any other text is no time at all. */
export const parseDuration = (duration: string) => {
  if (/^\d+$/.test(duration)) return Number(duration)
  const [, ...parts] = iso.exec(duration) ?? timeSpan.exec(duration) ?? []
  return parts.reduce((sum, part, index) => sum + Number(part || 0) * (units[index] ?? 0), 0)
}

const dayOf = (time: number) => Math.floor(time / DAY)

/** How many UTC midnights away a time is; less than 0 for an earlier day. */
export const countDaysUntil = (time: number) => dayOf(time) - dayOf(getServerDate())

export enum TimeLeftPattern {
  default = 'HH:mm:ss',
  short = 'HH:mm',
}

/** What is left, as on a clock; whole days drop out. Without seconds, a countdown shows zero only when it is over. */
export const transformTimeLeftToFormat = (timeLeft: number, pattern: TimeLeftPattern, isExpired: boolean) => {
  const isOver = isExpired || !(timeLeft >= 0)
  const clock = new Date(timeLeft > 0 ? timeLeft % DAY : 0).toISOString().slice(11, 11 + pattern.length)
  return clock === '00:00' && !isOver ? '00:01' : clock
}

/** "6d 23h", "5h 12m" or "12m": the time until then, in the two largest units that matter. */
export const formatTimeLeft = (expirationAt: string) => {
  const timeLeft = Math.max(0, Date.parse(expirationAt) - getServerDate()) || 0
  const [days, hours, minutes] = [timeLeft / DAY, (timeLeft % DAY) / HOUR, (timeLeft % HOUR) / MINUTE].map(Math.floor)
  if (days) return `${days}d ${hours}h`
  return hours ? `${hours}h ${minutes}m` : `${minutes}m`
}
