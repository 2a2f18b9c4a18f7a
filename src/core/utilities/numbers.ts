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

const units = ['B', 'KB', 'MB', 'GB']

/** "3.4 MB" for the size of a file. */
export const formatBytes = (bytes: number) => {
  const unit = Math.min(units.length - 1, Math.floor(Math.log2(Math.max(1, bytes)) / 10))
  return `${roundToDecimals(bytes / 1024 ** unit, 1)} ${units[unit]}`
}
