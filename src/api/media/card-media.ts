import { fullScreenImageSize, previewImageSize } from '@/resources/theme/photo-sizes'
import { apiContext } from '../rest/api-context'
import { preloadFile, type RemoteFile } from './cached-files'
import { PhotoTransformation, userVideoPath } from './media-paths'
import { getMediaSource, type MediaSource } from './media-source'
import { getSourceUri } from './photos'

// Photos and videos on the cards of the feed. Also use these functions for preloading, because a different URL would
// load the file twice.

export const getCardPhoto = (userId: string, basename: string): MediaSource =>
  getMediaSource(getSourceUri(userId, basename, fullScreenImageSize, PhotoTransformation.DetectFace))

/** Returns a small version of a card's photo. This version is visible until the large photo has loaded. */
export const getCardPhotoPreview = (userId: string, basename: string): MediaSource =>
  getMediaSource(getSourceUri(userId, basename, previewImageSize, PhotoTransformation.DetectFace))

/** Returns the still picture that is visible until the video plays. */
export const getCardVideoPreview = (userId: string, basename: string): MediaSource => ({
  uri: apiContext.server + userVideoPath(userId, basename, true) + fullScreenImageSize,
})

/** The small version of a person's video, for the cards of the feed. */
export const getCardVideo = (userId: string, basename: string): RemoteFile => ({
  folder: 'swipes',
  name: `${basename}.mp4`,
  url: `${apiContext.server}${userVideoPath(userId, basename)}.swipe`,
})

export const cacheVideo = (userId: string, basename: string) => preloadFile(getCardVideo(userId, basename))
