import { fullScreenImageSize, previewImageSize } from '@/resources/theme/photo-sizes'
import { apiContext } from '../rest/api-context'
import { preloadFile, type RemoteFile } from './cached-files'
import { PhotoTransformation, userVideoPath } from './media-paths'
import { getMediaSource, type MediaSource } from './media-source'
import { getSourceUri } from './photos'

// What the cards of the feed show, and what is loaded ahead for them: any other address would be loaded twice.

export const getCardPhoto = (userId: string, basename: string): MediaSource =>
  getMediaSource(getSourceUri(userId, basename, fullScreenImageSize, PhotoTransformation.DetectFace))

/** The same part of the photo, small: there long before it on a slow connection. */
export const getCardPhotoPreview = (userId: string, basename: string): MediaSource =>
  getMediaSource(getSourceUri(userId, basename, previewImageSize, PhotoTransformation.DetectFace))

/** What a video shows until it plays. */
export const getCardVideoPreview = (userId: string, basename: string): MediaSource => ({
  uri: apiContext.server + userVideoPath(userId, basename, true) + fullScreenImageSize,
})

/** The small version of a video. */
export const getCardVideo = (userId: string, basename: string): RemoteFile => ({
  folder: 'swipes',
  name: `${basename}.mp4`,
  url: `${apiContext.server}${userVideoPath(userId, basename)}.swipe`,
})

export const cacheVideo = (userId: string, basename: string) => preloadFile(getCardVideo(userId, basename))
