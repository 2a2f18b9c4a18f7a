import { MediaTag, MediaType } from '@/core/enums'
import type { CurrentUserDeps } from '../current-user-deps'
import type { MediaFile } from '../current-user-state'

export const getFileMediaType = ({ mediatype }: Pick<MediaFile, 'mediatype'>) =>
  mediatype.startsWith('image') ? MediaType.Photo : MediaType.Video

export const isThumbnail = ({ tags }: MediaFile) => tags.includes(MediaTag.Thumbnail)

/** Returns the requests for a photo or a video. The server has separate endpoints for photos and videos. */
export const getRequestsForMediaType = (deps: CurrentUserDeps, file: Pick<MediaFile, 'mediatype'>) =>
  getFileMediaType(file) === MediaType.Photo
    ? {
        read: deps.apiGetUserPhotos,
        keepOnly: deps.apiPutUserPhotos,
        tag: deps.apiPutUserPhotoTag,
        untag: deps.apiDeleteUserPhotoTag,
      }
    : {
        read: deps.apiGetUserVideos,
        keepOnly: deps.apiPutUserVideos,
        tag: deps.apiPutUserVideoTag,
        untag: deps.apiDeleteUserVideoTag,
      }
