/** Shortens a number, such as 1250 to "1.3K". Numbers up to 999 aren't shortened. */
export const numberFormatter = (value: number) => {
  const magnitude = Math.abs(value)
  if (magnitude <= 999) return String(value)
  return `${value < 0 ? '-' : ''}${Math.round(magnitude / 100) / 10}K`
}

export const roundToDecimals = (value: number, decimals: number) => {
  const scale = 10 ** decimals
  return Math.round(value * scale) / scale
}

/** Formats a whole number with spaces between thousands, such as "12 000". */
export const numberWithSpaces = (value: number) => String(value).replace(/\B(?=(\d{3})+$)/g, '\u00a0')

const units = ['B', 'KB', 'MB', 'GB']

/** Formats the size of a file, such as "3.4 MB". */
export const formatBytes = (bytes: number) => {
  const unit = Math.min(units.length - 1, Math.floor(Math.log2(Math.max(1, bytes)) / 10))
  return `${roundToDecimals(bytes / 1024 ** unit, 1)} ${units[unit]}`
}
