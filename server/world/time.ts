const SECOND = 1000
const MINUTE = 60 * SECOND
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0')

/** "hh:mm:ss", with the days in front when there are any: "1.04:00:00". */
export const durationOf = (milliseconds: number): string => {
  const days = Math.floor(milliseconds / DAY)
  const rest = milliseconds % DAY
  const clock = [rest / HOUR, (rest % HOUR) / MINUTE, (rest % MINUTE) / SECOND].map(twoDigits).join(':')
  return days > 0 ? `${days}.${clock}` : clock
}

export const millisecondsOf = (duration: string): number => {
  const [, days = 0, hours, minutes, seconds] = /^(?:(\d+)\.)?(\d+):(\d+):(\d+)$/.exec(duration) ?? []
  return Number(days) * DAY + Number(hours) * HOUR + Number(minutes) * MINUTE + Number(seconds) * SECOND
}
