/** Returns the age in years for a birthday such as "1998-07-21", or undefined for a text in another format. */
export const getYearsFromDate = (birthday?: string, today = new Date()): number | undefined => {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(birthday ?? '')?.map(Number) ?? []
  if (!year || !month || !day) return undefined
  const isBefore = today.getMonth() + 1 < month || (today.getMonth() + 1 === month && today.getDate() < day)
  return today.getFullYear() - year - (isBefore ? 1 : 0)
}

const padded = (number: number, length: number) => String(number).padStart(length, '0')

/** Returns a date as text, such as "2027-01-31", in the phone's time zone. */
export const toIsoDate = (date: Date) =>
  [padded(date.getFullYear(), 4), padded(date.getMonth() + 1, 2), padded(date.getDate(), 2)].join('-')

/** Returns today's date in an earlier year, such as "2008-07-21". On 29 February, this may be 28 February. */
export const getDateYearsAgo = (years: number, today = new Date()) => {
  const date = new Date(today.getFullYear() - years, today.getMonth(), today.getDate())
  if (date.getMonth() !== today.getMonth()) date.setDate(0)
  return toIsoDate(date)
}
