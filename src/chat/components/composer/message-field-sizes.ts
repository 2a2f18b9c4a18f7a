import { scaleSize } from '@/resources/theme'

export const COMPOSER_BUTTON_SIZE = scaleSize(34)
export const MESSAGE_FIELD_LINE_HEIGHT = scaleSize(19)
export const MESSAGE_FIELD_PADDING = scaleSize(6.5)

/** Of a field with one line, within its border. */
export const MIN_MESSAGE_FIELD_HEIGHT = Math.max(
  COMPOSER_BUTTON_SIZE - 2,
  MESSAGE_FIELD_LINE_HEIGHT + 2 * MESSAGE_FIELD_PADDING,
)

export const SPACE_ABOVE_MESSAGE_FIELD = scaleSize(8)
export const SPACE_BELOW_MESSAGE_FIELD = scaleSize(5)
/** Of all of it, with one line. */
export const COMPOSER_HEIGHT = SPACE_ABOVE_MESSAGE_FIELD + MIN_MESSAGE_FIELD_HEIGHT + 2 + SPACE_BELOW_MESSAGE_FIELD
