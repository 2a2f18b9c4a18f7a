const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec']

/** Whether a timestamp is valid. Records without a valid time have 0 or NaN. */
export const isValidTimestamp = (timestamp: number) => timestamp > 0

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** Returns a time such as "08:05" in the phone's time zone, or an empty string for an invalid timestamp. */
export const formatTime = (timestamp: number) => {
  if (!isValidTimestamp(timestamp)) return ''
  const date = new Date(timestamp)
  return `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`
}

/** Returns a date and time such as "03 Mar, 08:05", or an empty string for an invalid timestamp. */
export const formatDateAndTime = (timestamp: number) => {
  if (!isValidTimestamp(timestamp)) return ''
  const date = new Date(timestamp)
  return `${twoDigits(date.getDate())} ${MONTHS[date.getMonth()]}, ${formatTime(timestamp)}`
}

export const isSameDay = (one: number, other: number) => new Date(one).toDateString() === new Date(other).toDateString()

/**
 * Formats a duration, such as "01:05" for 65 seconds. A duration of more than 59:59 also shows the hours, such as
 * "01:02:05".
 */
export const formatDuration = (seconds: number) => {
  const known = Number.isFinite(seconds) ? Math.max(0, seconds) : 0
  return new Date(known * 1000).toISOString().slice(known > 3599 ? 11 : 14, 19)
}
