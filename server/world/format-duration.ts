import { DAY, HOUR, MINUTE } from '@/core/utilities/duration'

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0')

/** Formats a duration as "hh:mm:ss". From 24 hours on, it begins with the number of days: "1.04:00:00". */
export const formatDuration = (milliseconds: number): string => {
  const days = Math.floor(milliseconds / DAY)
  const rest = milliseconds % DAY
  const clock = [rest / HOUR, (rest % HOUR) / MINUTE, (rest % MINUTE) / 1000].map(twoDigits).join(':')
  return days > 0 ? `${days}.${clock}` : clock
}
