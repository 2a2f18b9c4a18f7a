export const SLIDER_MAX_VALUE = 50
export const SLIDER_MIDDLE_VALUE = 25

export const isSliderValue = (value: unknown): value is number =>
  typeof value === 'number' && value >= 0 && value <= SLIDER_MAX_VALUE

/** The pictures at the ends, by the thumb's value: the one it comes near grows. */
export const getLeftSliderPictureScale = (value: number) =>
  value < SLIDER_MIDDLE_VALUE ? ((SLIDER_MAX_VALUE - value) / 25 + 0.3) / 1.2 : 1
export const getRightSliderPictureScale = (value: number) =>
  value > SLIDER_MIDDLE_VALUE ? (value / 25 + 0.3) / 1.2 : 1

const LAST_VALUES = [10, 20, 30, 40, 50]

/** Five parts of the scale stand for five answers; where one is missing, the middle one counts. */
export const getSliderAnswer = <Answer>(value: number, answers: readonly Answer[]) =>
  answers[LAST_VALUES.findIndex((last) => value <= last)] ?? answers[2]
