import { fullScreenImageSize } from '@/resources/theme/photo-sizes'
import { apiContext } from '../rest/api-context'
import type { RemoteFile } from './cached-files'
import { userVideoPath } from './media-paths'
import { getMediaSource, type MediaSource } from './media-source'
import { getSourceUri } from './photos'

// Photos and videos for the full-screen viewer. Photos aren't cropped to the face, and videos have their original
// quality.

export const getFullScreenPhoto = (userId: string, basename: string): MediaSource =>
  getMediaSource(getSourceUri(userId, basename, fullScreenImageSize))

export const getFullScreenVideo = (userId: string, basename: string): RemoteFile => ({
  folder: 'videos',
  name: `${basename}.mp4`,
  url: apiContext.server + userVideoPath(userId, basename),
})
