import { deviceWidth, scaleSize } from '@/resources/theme'

export const MAX_BUBBLE_WIDTH = deviceWidth - 96
/** Of whoever has written it, in groups. */
export const SENDER_PHOTO_SIZE = scaleSize(36)

/** Of photos and of the stills of videos. */
export const PICTURE_HEIGHT = scaleSize(165)
const NARROWEST = scaleSize(60)

/** A picture stands whole, unless it would leave the bubble or be a thin line. */
export const getPictureWidth = (aspectRatio = 1) =>
  Math.min(MAX_BUBBLE_WIDTH, Math.max(NARROWEST, Math.round(aspectRatio * PICTURE_HEIGHT)))

/** The mark of a message that failed, and its distance from the bubble that makes way for it. */
export const errorSize = scaleSize(21)
export const errorMargin = scaleSize(8)

export const FAILED_MESSAGE_SHIFT = -errorSize - errorMargin

/** How far a message follows a finger to the left, and from where on letting go answers to it. */
export const MAX_SWIPE_DISTANCE = -50
export const REPLY_SWIPE_DISTANCE = -25
