/** Whether a value can be an aspect ratio: the width of a picture divided by its height. */
export const isAspectRatio = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value > 0
