const EMPTY = '#FF0000'
const FULL = '#38FF34'
const MORE_THAN_FULL = '#34FF9E'

const steps = [EMPTY, '#FF6019', '#FF8C12', '#FFBD12', '#FFEC40', '#FBFF34', '#CAFF34', '#8DFF34', FULL]

/** Returns the colour of a progress bar, from red (0) to green (1). An invalid number gives red. */
export const getColorForProgressBar = (progress: number) => {
  if (!Number.isFinite(progress)) return EMPTY
  if (progress > 1) return MORE_THAN_FULL
  return progress === 1 ? FULL : (steps[Math.floor(steps.length * progress)] ?? EMPTY)
}
