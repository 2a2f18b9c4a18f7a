const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec']

/** Records without a time, or with an odd one, say 0 or what is no number. */
export const isValidTimestamp = (timestamp: number) => timestamp > 0

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** "08:05", where the phone is; nothing for a time that couldn't be read. */
export const formatTime = (timestamp: number) => {
  if (!isValidTimestamp(timestamp)) return ''
  const date = new Date(timestamp)
  return `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`
}

/** "03 Mar, 08:05" */
export const formatDateAndTime = (timestamp: number) => {
  if (!isValidTimestamp(timestamp)) return ''
  const date = new Date(timestamp)
  return `${twoDigits(date.getDate())} ${MONTHS[date.getMonth()]}, ${formatTime(timestamp)}`
}

export const isSameDay = (one: number, other: number) => new Date(one).toDateString() === new Date(other).toDateString()

/** "01:05" for 65 seconds, "01:02:05" from an hour on. */
export const formatDuration = (seconds: number) => {
  const known = Number.isFinite(seconds) ? Math.max(0, seconds) : 0
  return new Date(known * 1000).toISOString().slice(known > 3599 ? 11 : 14, 19)
}
