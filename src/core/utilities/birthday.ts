/** The age on a day, of a birthday as the back end sends it ("1998-07-21"). Nothing when there is none to be read. */
export const getYearsFromDate = (birthday?: string, today = new Date()): number | undefined => {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(birthday ?? '')?.map(Number) ?? []
  if (!year || !month || !day) return undefined
  const isBefore = today.getMonth() + 1 < month || (today.getMonth() + 1 === month && today.getDate() < day)
  return today.getFullYear() - year - (isBefore ? 1 : 0)
}
