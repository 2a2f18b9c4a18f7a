import { apiContext } from '../api-context'
import { get, put, remove, upload } from '../leaves'
import { path } from '../path'
import type { UploadedFile, UserFiles } from '../records'

const withTags = () => ({ ...apiContext.headers, accept: 'application/vnd.qkm.filetags+json' })

export const userPhotos = (userId: string) => ({
  ...get<UserFiles>(() => ({ to: path`/users/${userId}/photos`, headers: withTags() })),
  /** Keeps the photos named and deletes all others. */
  ...put((body: string[]) => ({ to: path`/users/${userId}/photos`, body })),
  post$: upload<UploadedFile>('POST', () => path`/users/${userId}/photos`),
  origin: get<UserFiles>(() => ({ to: path`/users/${userId}/photos/origin`, headers: withTags() })),
  tags: (basename: string) => ({
    ...put((tag: string) => path`/users/${userId}/photos/${basename}/tags/${tag}`),
    ...remove((tag: string) => ({
      to: path`/users/${userId}/photos/${basename}/tags/${tag}`,
      headers: apiContext.authHeaders,
    })),
  }),
  verification: {
    ...get<Partial<UploadedFile>>(() => ({ to: '/users/photos/verification', headers: apiContext.headers })),
    put$: upload('PUT', () => path`/users/${userId}/verification/photo`),
  },
})

export const userVideos = (userId: string) => ({
  ...get<UserFiles>(() => ({ to: path`/users/${userId}/videos`, headers: withTags() })),
  /** Keeps the videos named and deletes all others. */
  ...put((body: string[]) => ({ to: path`/users/${userId}/videos`, body })),
  post$: upload<UploadedFile>('POST', () => path`/users/${userId}/videos`),
  origin: get<UserFiles>(() => ({ to: path`/users/${userId}/videos/origin`, headers: withTags() })),
  tags: (basename: string) => ({
    ...put((tag: string) => path`/users/${userId}/videos/${basename}/tags/${tag}`),
    ...remove((tag: string) => path`/users/${userId}/videos/${basename}/tags/${tag}`),
  }),
})
