import { path } from '../rest/path'

/** The path of a user's photo on the API host. Callers may append a size and a transformation. */
export const userPhotoPath = (userId: string, basename: string) => path`/users/${userId}/photos/${basename}`

/** The path of a user's video. With `isPreview`, the path of the video's still picture. */
export const userVideoPath = (userId: string, basename: string, isPreview = false) =>
  path`/users/${userId}/videos/${basename}` + (isPreview ? '/preview' : '')

/** The path of a photo in a one-to-one chat. With `isPreview`, the path of a small version. */
export const dialogPhotoPath = (senderId: string, recipientId: string, basename: string, isPreview = false) =>
  path`/dialogs/usermedia/${recipientId}/${senderId}/photos/${basename}` + (isPreview ? '/preview' : '')

/** The path of a video in a one-to-one chat. With `isPreview`, the path of the video's still picture. */
export const dialogVideoPath = (senderId: string, recipientId: string, basename: string, isPreview = false) =>
  path`/dialogs/usermedia/${recipientId}/${senderId}/videos/${basename}` + (isPreview ? '/preview' : '')

export enum PhotoTransformation {
  DetectFace = 1,
  KeepAspectRation = 2,
}

/** The endings of URLs that request a transformed photo from the server, such as a photo cropped to the face. */
export const transformations = {
  [PhotoTransformation.DetectFace]: '.thumb-fd',
  [PhotoTransformation.KeepAspectRation]: '.gallery',
}
