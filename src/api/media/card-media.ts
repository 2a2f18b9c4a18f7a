import { fullScreenImageSize, previewImageSize } from '@/resources/theme/photo-sizes'
import { apiContext } from '../rest/api-context'
import { fetchAhead, type RemoteFile } from './cached-files'
import { PhotoTransformation, userVideoPath } from './media-paths'
import { type MediaSource, sourceOfAddress } from './media-source'
import { getSourceUri } from './photos'

// What the cards of the feed show, and what is loaded ahead for them: any other address would be loaded twice.

export const cardPhoto = (userId: string, basename: string): MediaSource =>
  sourceOfAddress(getSourceUri(userId, basename, fullScreenImageSize, PhotoTransformation.DetectFace))

/** The same part of the photo, small: there long before it on a slow connection. */
export const cardPhotoPreview = (userId: string, basename: string): MediaSource =>
  sourceOfAddress(getSourceUri(userId, basename, previewImageSize, PhotoTransformation.DetectFace))

/** What a video shows until it plays. */
export const cardVideoStill = (userId: string, basename: string): MediaSource => ({
  uri: apiContext.server + userVideoPath(userId, basename, true) + fullScreenImageSize,
})

/** The small version of a video. */
export const cardVideo = (userId: string, basename: string): RemoteFile => ({
  folder: 'swipes',
  name: `${basename}.mp4`,
  url: `${apiContext.server}${userVideoPath(userId, basename)}.swipe`,
})

export const cacheVideo = (userId: string, basename: string) => fetchAhead(cardVideo(userId, basename))
