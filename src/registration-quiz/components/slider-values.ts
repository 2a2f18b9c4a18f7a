export const SLIDER_MAX_VALUE = 50
export const SLIDER_MIDDLE_VALUE = 25

export const isSliderValue = (value: unknown): value is number =>
  typeof value === 'number' && value >= 0 && value <= SLIDER_MAX_VALUE

/**
 * Returns the scale factor of the picture at the slider's left end. The picture grows when the slider's handle comes
 * near.
 */
export const getLeftSliderPictureScale = (value: number) =>
  value < SLIDER_MIDDLE_VALUE ? ((SLIDER_MAX_VALUE - value) / 25 + 0.3) / 1.2 : 1
export const getRightSliderPictureScale = (value: number) =>
  value > SLIDER_MIDDLE_VALUE ? (value / 25 + 0.3) / 1.2 : 1

const LAST_VALUES = [10, 20, 30, 40, 50]

/** Returns the answer for a slider value. If this answer is missing, returns the third answer. */
export const getSliderAnswer = <Answer>(value: number, answers: readonly Answer[]) =>
  answers[LAST_VALUES.findIndex((last) => value <= last)] ?? answers[2]
