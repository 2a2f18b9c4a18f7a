import { optional, parseString, responseParser } from '@/core/utilities/parsing'
import { apiContext } from '../api-context'
import { createDeleteEndpoint, createGetEndpoint, createPutEndpoint, createUploadEndpoint } from '../endpoints'
import { path } from '../path'
import { createUserFilesParser, type UploadedFile } from '../records'

const photos = createUserFilesParser('image/jpeg')
const videos = createUserFilesParser('video/mp4')

const withTags = () => ({ ...apiContext.headers, accept: 'application/vnd.qkm.filetags+json' })

export const userPhotos = (userId: string) => ({
  ...createGetEndpoint(() => ({ to: path`/users/${userId}/photos`, headers: withTags() }), photos),
  /** Sends the list of photos to keep. The server deletes all other photos of the user. */
  ...createPutEndpoint((body: string[]) => ({ to: path`/users/${userId}/photos`, body })),
  post$: createUploadEndpoint<UploadedFile>('POST', () => path`/users/${userId}/photos`),
  origin: createGetEndpoint(() => ({ to: path`/users/${userId}/photos/origin`, headers: withTags() }), photos),
  tags: (basename: string) => ({
    ...createPutEndpoint((tag: string) => path`/users/${userId}/photos/${basename}/tags/${tag}`),
    ...createDeleteEndpoint((tag: string) => ({
      to: path`/users/${userId}/photos/${basename}/tags/${tag}`,
      headers: apiContext.authHeaders,
    })),
  }),
  verification: {
    ...createGetEndpoint(
      () => ({ to: '/users/photos/verification', headers: apiContext.headers }),
      responseParser<Partial<UploadedFile>>({ basename: optional(parseString) }),
    ),
    put$: createUploadEndpoint('PUT', () => path`/users/${userId}/verification/photo`),
  },
})

export const userVideos = (userId: string) => ({
  ...createGetEndpoint(() => ({ to: path`/users/${userId}/videos`, headers: withTags() }), videos),
  /** Sends the list of videos to keep. The server deletes all other videos of the user. */
  ...createPutEndpoint((body: string[]) => ({ to: path`/users/${userId}/videos`, body })),
  post$: createUploadEndpoint<UploadedFile>('POST', () => path`/users/${userId}/videos`),
  origin: createGetEndpoint(() => ({ to: path`/users/${userId}/videos/origin`, headers: withTags() }), videos),
  tags: (basename: string) => ({
    ...createPutEndpoint((tag: string) => path`/users/${userId}/videos/${basename}/tags/${tag}`),
    ...createDeleteEndpoint((tag: string) => path`/users/${userId}/videos/${basename}/tags/${tag}`),
  }),
})
