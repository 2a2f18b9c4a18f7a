/** Endings for a photo's URL. They request the photo in a certain size, mostly in pixels. */
export const fullScreenImageSize = '.1080x1920'
/** The size of the preview that is visible until a large photo is loaded. */
export const previewImageSize = '.108x192'
export const squareImageSize = '.480x480'
export const chatAvatarSize = '.120x120'
export const chatAvatarSizeNew = '.180x180'
/** For tall photos that are at most half as wide as the screen. */
export const chatHeaderAvatarSize = '.360x540'
export const profileAvatarSize = '.480x480'
export const PERFECT_MATCH_USER_IMAGE_SIZE = '.720x920'
export const smallTreatSize = '?size=small'

/** In pixels. The maximum size of a photo after the user has cropped it. */
export const fullScreenCropWidth = 1080
export const fullScreenCropHeight = 1920
