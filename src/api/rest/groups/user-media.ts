import { answerOf, optional, text } from '@/core/utilities/reading'
import { apiContext } from '../api-context'
import { get, put, remove, upload } from '../leaves'
import { path } from '../path'
import { type UploadedFile, userFiles } from '../records'

const photos = userFiles('image/jpeg')
const videos = userFiles('video/mp4')

const withTags = () => ({ ...apiContext.headers, accept: 'application/vnd.qkm.filetags+json' })

export const userPhotos = (userId: string) => ({
  ...get(() => ({ to: path`/users/${userId}/photos`, headers: withTags() }), photos),
  /** Keeps the photos named and deletes all others. */
  ...put((body: string[]) => ({ to: path`/users/${userId}/photos`, body })),
  post$: upload<UploadedFile>('POST', () => path`/users/${userId}/photos`),
  origin: get(() => ({ to: path`/users/${userId}/photos/origin`, headers: withTags() }), photos),
  tags: (basename: string) => ({
    ...put((tag: string) => path`/users/${userId}/photos/${basename}/tags/${tag}`),
    ...remove((tag: string) => ({
      to: path`/users/${userId}/photos/${basename}/tags/${tag}`,
      headers: apiContext.authHeaders,
    })),
  }),
  verification: {
    ...get(
      () => ({ to: '/users/photos/verification', headers: apiContext.headers }),
      answerOf<Partial<UploadedFile>>({ basename: optional(text) }),
    ),
    put$: upload('PUT', () => path`/users/${userId}/verification/photo`),
  },
})

export const userVideos = (userId: string) => ({
  ...get(() => ({ to: path`/users/${userId}/videos`, headers: withTags() }), videos),
  /** Keeps the videos named and deletes all others. */
  ...put((body: string[]) => ({ to: path`/users/${userId}/videos`, body })),
  post$: upload<UploadedFile>('POST', () => path`/users/${userId}/videos`),
  origin: get(() => ({ to: path`/users/${userId}/videos/origin`, headers: withTags() }), videos),
  tags: (basename: string) => ({
    ...put((tag: string) => path`/users/${userId}/videos/${basename}/tags/${tag}`),
    ...remove((tag: string) => path`/users/${userId}/videos/${basename}/tags/${tag}`),
  }),
})
