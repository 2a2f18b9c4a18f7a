import { MediaType } from '@/core/enums'
import { images } from '@/resources/images'
import { fullScreenImageSize } from '@/resources/theme/photo-sizes'
import { type PhotoTransformation, transformations, userPhotoPath, userVideoPath } from './media-paths'
import { getMediaSource, getMediaUrl, type MediaSource } from './media-source'

export enum PhotoPlaceholder {
  Avatar = 'avatar',
}

/** A picture that ships with the application. */
export type BuiltInPicture = typeof images.defaultAvatar

interface PhotoOptions {
  transformation?: PhotoTransformation
  /** The size to request, such as ".480x480". */
  size?: string
  defaultSource?: BuiltInPicture
}

interface UserPhotoOptions extends PhotoOptions {
  userId: string
  /** The file name of the user's profile photo or video. */
  thumbnail?: string
  thumbnailType?: MediaType
}

const suffixOf = (transformation?: PhotoTransformation) => (transformation ? transformations[transformation] : '')

const sourceOfPath = (path: string) => getMediaSource(getMediaUrl(path))

/**
 * Returns the profile picture of a user. If there is no `thumbnail`, returns a default picture, or undefined with
 * `nullIfNoThumbnail`.
 */
export function getPhotoForUser(options: UserPhotoOptions & { nullIfNoThumbnail: true }): MediaSource | undefined
export function getPhotoForUser(options: UserPhotoOptions): MediaSource | BuiltInPicture
export function getPhotoForUser(options: UserPhotoOptions & { nullIfNoThumbnail?: boolean }) {
  const { userId, thumbnail, thumbnailType, transformation, size, defaultSource, nullIfNoThumbnail } = options
  if (!thumbnail) return nullIfNoThumbnail ? undefined : (defaultSource ?? images.defaultAvatar)
  if (thumbnailType === MediaType.Video) {
    return sourceOfPath(userVideoPath(userId, thumbnail, true) + (size ?? fullScreenImageSize))
  }
  const suffix = thumbnailType === MediaType.Photo ? suffixOf(transformation) : ''
  return sourceOfPath(userPhotoPath(userId, thumbnail) + (size ?? '') + suffix)
}

/**
 * Returns the picture at a path of the API host. If the path doesn't begin with "/", returns the default picture,
 * because such a path could lead to another host.
 */
export const getPhotoByPath = ({
  path,
  transformation,
  size = fullScreenImageSize,
  defaultSource,
}: PhotoOptions & { path?: string }): MediaSource | BuiltInPicture =>
  path?.startsWith('/') ? sourceOfPath(path + size + suffixOf(transformation)) : (defaultSource ?? images.defaultAvatar)

/** The URL of a user's photo. */
export const getSourceUri = (userId: string, basename: string, size = '', transformation?: PhotoTransformation) =>
  getMediaUrl(userPhotoPath(userId, basename) + size + suffixOf(transformation))
