import { map, type Observable } from 'rxjs'
import { api, type RestResponse } from '@/api/rest'
import type { UploadedFile, UserFiles } from '@/api/rest/records'
import type { UploadRequest } from '@/api/rest/send-request'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import type { MediaTag } from '@/core/enums'

const filesInTime = (answer$: Observable<UserFiles | undefined>) =>
  answer$.pipe(
    withNetworkTimeout(),
    map((answer) => answer?.files ?? []),
  )

/**
 * Emits the file's name on the server. If the response has no name, emits undefined instead of an error, because the
 * file has arrived.
 */
const nameOfFile = map(({ response }: RestResponse<UploadedFile | undefined>) => response?.basename)

export const mediaApi = {
  apiGetUserPhotos: (userId: string) => api.user(userId).photos.origin.get$().pipe(filesInTime),
  apiGetUserVideos: (userId: string) => api.user(userId).videos.origin.get$().pipe(filesInTime),
  apiGetVerificationExample: () => api.user().photos.verification.get$(),

  apiPutUserPhotos: (userId: string, remaining: string[]) => api.user(userId).photos.put$(remaining),
  apiPutUserVideos: (userId: string, remaining: string[]) => api.user(userId).videos.put$(remaining),
  apiPutUserPhotoTag: (userId: string, basename: string, tag: MediaTag) =>
    api.user(userId).photos.tags(basename).put$(tag),
  apiPutUserVideoTag: (userId: string, basename: string, tag: MediaTag) =>
    api.user(userId).videos.tags(basename).put$(tag),
  apiDeleteUserPhotoTag: (userId: string, basename: string, tag: MediaTag) =>
    api.user(userId).photos.tags(basename).delete$(tag),
  apiDeleteUserVideoTag: (userId: string, basename: string, tag: MediaTag) =>
    api.user(userId).videos.tags(basename).delete$(tag),

  apiUploadPhoto: (userId: string, upload: UploadRequest) => api.user(userId).photos.post$(upload).pipe(nameOfFile),
  apiUploadVideo: (userId: string, upload: UploadRequest) => api.user(userId).videos.post$(upload).pipe(nameOfFile),
  apiUploadVerificationPhoto: (userId: string, upload: UploadRequest) =>
    api
      .user(userId)
      .photos.verification.put$(upload)
      .pipe(map(() => undefined)),
}

export type MediaApi = typeof mediaApi
