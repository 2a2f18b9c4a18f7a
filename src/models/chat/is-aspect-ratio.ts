/** Whether something can be a picture's width divided by its height. */
export const isAspectRatio = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value > 0
