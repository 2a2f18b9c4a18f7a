/** "1.3K" for 1250; up to 999 the number as it is. */
export const numberFormatter = (value: number) => {
  const magnitude = Math.abs(value)
  if (magnitude <= 999) return String(value)
  return `${value < 0 ? '-' : ''}${Math.round(magnitude / 100) / 10}K`
}

export const roundToDecimals = (value: number, decimals: number) => {
  const scale = 10 ** decimals
  return Math.round(value * scale) / scale
}

/** "12 000" */
export const numberWithSpaces = (value: number) => String(value).replace(/\B(?=(\d{3})+$)/g, '\u00a0')
