/** Ends of media addresses that ask the server for a size in pixels. Few and fixed, so that caches are hit. */
export const fullScreenImageSize = '.1080x1920'
/** What a photo that fills the screen shows until it has come. */
export const previewImageSize = '.108x192'
export const squareImageSize = '.480x480'
export const chatAvatarSize = '.120x120'
export const chatAvatarSizeNew = '.180x180'
/** For tiles that stand upright, three in a row. */
export const chatHeaderAvatarSize = '.360x540'
export const profileAvatarSize = '.480x480'
export const PERFECT_MATCH_USER_IMAGE_SIZE = '.720x920'
export const smallTreatSize = '?size=small'

/** What the cropper makes of a photo that will fill the screen. */
export const fullScreenCropWidth = 1080
export const fullScreenCropHeight = 1920
