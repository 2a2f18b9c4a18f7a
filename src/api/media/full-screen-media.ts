import { fullScreenImageSize } from '@/resources/theme/photo-sizes'
import { apiContext } from '../rest/api-context'
import type { RemoteFile } from './cached-files'
import { userVideoPath } from './media-paths'
import { getMediaSource, type MediaSource } from './media-source'
import { getSourceUri } from './photos'

// What somebody looks at closely: the whole photo, and the video as it was uploaded.

export const getFullScreenPhoto = (userId: string, basename: string): MediaSource =>
  getMediaSource(getSourceUri(userId, basename, fullScreenImageSize))

export const getFullScreenVideo = (userId: string, basename: string): RemoteFile => ({
  folder: 'videos',
  name: `${basename}.mp4`,
  url: apiContext.server + userVideoPath(userId, basename),
})
