import { deviceWidth, scaleSize } from '@/resources/theme'

export const MAX_BUBBLE_WIDTH = deviceWidth - 96
/** The width and height of the sender's photo in groups. */
export const SENDER_PHOTO_SIZE = scaleSize(36)

/** The height of photos, and of the still images of videos. */
export const PICTURE_HEIGHT = scaleSize(165)
const NARROWEST = scaleSize(60)

/** Returns the width of a picture. Very wide and very narrow pictures are cropped. */
export const getPictureWidth = (aspectRatio = 1) =>
  Math.min(MAX_BUBBLE_WIDTH, Math.max(NARROWEST, Math.round(aspectRatio * PICTURE_HEIGHT)))

/** The size of the error mark next to a failed message. */
export const errorSize = scaleSize(21)
/** The distance between a failed message and its error mark. */
export const errorMargin = scaleSize(8)

/** How far a failed message is shifted, to make space for its error mark. */
export const FAILED_MESSAGE_SHIFT = -errorSize - errorMargin

/** In points, negative to the left. How far the user can swipe a message. */
export const MAX_SWIPE_DISTANCE = -50
/** In points, negative to the left. How far the user has to swipe a message to reply to it. */
export const REPLY_SWIPE_DISTANCE = -25
