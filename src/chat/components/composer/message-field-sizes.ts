import { scaleSize } from '@/resources/theme'

export const COMPOSER_BUTTON_SIZE = scaleSize(34)
export const MESSAGE_FIELD_LINE_HEIGHT = scaleSize(19)
export const MESSAGE_FIELD_PADDING = scaleSize(6.5)

/** The height of a message field with one line of text, without its border. */
export const MIN_MESSAGE_FIELD_HEIGHT = Math.max(
  COMPOSER_BUTTON_SIZE - 2,
  MESSAGE_FIELD_LINE_HEIGHT + 2 * MESSAGE_FIELD_PADDING,
)

export const SPACE_ABOVE_MESSAGE_FIELD = scaleSize(8)
export const SPACE_BELOW_MESSAGE_FIELD = scaleSize(5)
/** The height of a message field with one line of text, including the space above and below it. */
export const COMPOSER_HEIGHT = SPACE_ABOVE_MESSAGE_FIELD + MIN_MESSAGE_FIELD_HEIGHT + 2 + SPACE_BELOW_MESSAGE_FIELD
