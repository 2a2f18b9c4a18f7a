/** The age on a day, of a birthday as the back end sends it ("1998-07-21"). Nothing when there is none to be read. */
export const getYearsFromDate = (birthday?: string, today = new Date()): number | undefined => {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(birthday ?? '')?.map(Number) ?? []
  if (!year || !month || !day) return undefined
  const isBefore = today.getMonth() + 1 < month || (today.getMonth() + 1 === month && today.getDate() < day)
  return today.getFullYear() - year - (isBefore ? 1 : 0)
}

const padded = (number: number, length: number) => String(number).padStart(length, '0')

/** The calendar day of this moment, here: "2027-01-31". */
export const toIsoDate = (date: Date) =>
  [padded(date.getFullYear(), 4), padded(date.getMonth() + 1, 2), padded(date.getDate(), 2)].join('-')

/** The same day so many years earlier; the day before where that year has no 29th of February. */
export const getDateYearsAgo = (years: number, today = new Date()) => {
  const date = new Date(today.getFullYear() - years, today.getMonth(), today.getDate())
  if (date.getMonth() !== today.getMonth()) date.setDate(0)
  return toIsoDate(date)
}
