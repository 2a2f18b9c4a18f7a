import { fullScreenImageSize } from '@/resources/theme/photo-sizes'
import { apiContext } from '../rest/api-context'
import type { RemoteFile } from './cached-files'
import { userVideoPath } from './media-paths'
import { type MediaSource, sourceOfAddress } from './media-source'
import { getSourceUri } from './photos'

// What somebody looks at closely: the whole photo, and the video as it was uploaded.

export const fullPhoto = (userId: string, basename: string): MediaSource =>
  sourceOfAddress(getSourceUri(userId, basename, fullScreenImageSize))

export const fullVideo = (userId: string, basename: string): RemoteFile => ({
  folder: 'videos',
  name: `${basename}.mp4`,
  url: apiContext.server + userVideoPath(userId, basename),
})
