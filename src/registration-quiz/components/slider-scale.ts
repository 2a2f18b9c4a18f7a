export const SLIDER_END = 50
export const SLIDER_CENTRE = 25

export const isOnScale = (value: unknown): value is number =>
  typeof value === 'number' && value >= 0 && value <= SLIDER_END

/** The pictures at the ends, by the thumb's value: the one it comes near grows. */
export const leftScale = (value: number) => (value < SLIDER_CENTRE ? ((SLIDER_END - value) / 25 + 0.3) / 1.2 : 1)
export const rightScale = (value: number) => (value > SLIDER_CENTRE ? (value / 25 + 0.3) / 1.2 : 1)

const LAST_VALUES = [10, 20, 30, 40, 50]

/** Five parts of the scale stand for five answers; where one is missing, the middle one counts. */
export const answerAt = <Answer>(value: number, answers: readonly Answer[]) =>
  answers[LAST_VALUES.findIndex((last) => value <= last)] ?? answers[2]
