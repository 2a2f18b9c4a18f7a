const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec']

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** "08:05", where the phone is. */
export const clockTime = (timestamp: number) => {
  const date = new Date(timestamp)
  return `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`
}

/** "03 Mar, 08:05" */
export const dayAndTime = (timestamp: number) => {
  const date = new Date(timestamp)
  return `${twoDigits(date.getDate())} ${MONTHS[date.getMonth()]}, ${clockTime(timestamp)}`
}

export const isSameDay = (one: number, other: number) => new Date(one).toDateString() === new Date(other).toDateString()
