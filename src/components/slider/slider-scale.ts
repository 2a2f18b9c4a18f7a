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

/** Limits a value to the range of a slider, from 0 to `end`. */
const onScale = (value: number, end: number) => Math.min(end, Math.max(0, value))

/** Returns the value of a slider after a key press. Undefined if the key has no effect on sliders. */
export const getValueAfterKeyPress = (key: string, value: number, { end, step }: { end: number; step: number }) => {
  const steps = keySteps[key]
  return steps === undefined ? undefined : onScale(value + steps * step, end)
}

export const getValueAtPosition = (x: number, width: number, end: number) => onScale((x / width) * end, end)

/** Returns where a value is on a slider, from 0 (start) to 1 (end). Returns 0 while `end` is unknown. */
export const getSliderPosition = (value: number, end: number) => (end > 0 ? onScale(value, end) / end : 0)
