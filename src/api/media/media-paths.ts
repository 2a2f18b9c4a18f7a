import { path } from '../rest/path'

/** Paths of media on the API host. A size and a transformation may follow. */
export const userPhotoPath = (userId: string, basename: string) => path`/users/${userId}/photos/${basename}`

/** The video itself, or with `isPreview` its still picture. */
export const userVideoPath = (userId: string, basename: string, isPreview = false) =>
  path`/users/${userId}/videos/${basename}` + (isPreview ? '/preview' : '')

/** A photo sent in a chat, or its small preview. */
export const dialogPhotoPath = (senderId: string, recipientId: string, basename: string, isPreview = false) =>
  path`/dialogs/usermedia/${recipientId}/${senderId}/photos/${basename}` + (isPreview ? '/preview' : '')

/** A video sent in a chat, or its still picture. */
export const dialogVideoPath = (senderId: string, recipientId: string, basename: string, isPreview = false) =>
  path`/dialogs/usermedia/${recipientId}/${senderId}/videos/${basename}` + (isPreview ? '/preview' : '')

export enum PhotoTransformation {
  DetectFace = 1,
  KeepAspectRation = 2,
}

/** The end of an address that asks the server for a transformation. It follows the size. */
export const transformations = {
  [PhotoTransformation.DetectFace]: '.thumb-fd',
  [PhotoTransformation.KeepAspectRation]: '.gallery',
}
