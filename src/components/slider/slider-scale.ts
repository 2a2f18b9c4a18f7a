const keySteps: Record<string, number> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  PageDown: -10,
  PageUp: 10,
  Home: -Infinity,
  End: Infinity,
}

/** A scale begins with 0. */
const onScale = (value: number, end: number) => Math.min(end, Math.max(0, value))

/** The value after a key, or nothing when the key isn't one of a slider's. */
export const getValueAfterKeyPress = (key: string, value: number, { end, step }: { end: number; step: number }) => {
  const steps = keySteps[key]
  return steps === undefined ? undefined : onScale(value + steps * step, end)
}

export const getValueAtPosition = (x: number, width: number, end: number) => onScale((x / width) * end, end)

/** How far along a value lies, also on a scale that isn't known yet. */
export const getSliderPosition = (value: number, end: number) => (end > 0 ? onScale(value, end) / end : 0)
