import { roundToDecimals } from '@/core/utilities/numbers'
import { platformName } from '@/platform/device/platform-name'
import { showActionSheet } from '@/platform/dialogs/action-sheet'
import { removePhotoMetadata } from '@/platform/pictures/edit-photo'
import { type MediaKind, mediaPicker } from '@/platform/pictures/media-picker'
import { cropPhoto } from '@/platform/pictures/photo-cropper'
import { type ChosenFile, MediaPickerError, type PickedMedia } from '@/platform/pictures/picked-media'
import { strings } from '@/resources/strings'
import { askForSmallerMedia, showCameraPermissionsError } from './picker-alerts'

const DEFAULT_MAX_SIZE = 100 * 1024 * 1024

export interface PickMediaOptions {
  /** Whether to pick a photo or a video. By default, both are allowed. */
  mediaType?: MediaKind
  /** Whether the user can crop a photo. */
  crop?: boolean
  /** In bytes. The largest allowed file. Only checked for files from the library. */
  maxSize?: number
  /** Called when the user has chosen or taken a photo or video. A photo may be ready a little later. */
  onChosen?: () => void
}

type Picking = Promise<PickedMedia | undefined>

const aspectRatioOf = ({ width, height }: Pick<ChosenFile, 'width' | 'height'>) =>
  width && height ? roundToDecimals(width / height, 3) : undefined

const unreadable = (error: unknown) => {
  throw new MediaPickerError('unreadable', error)
}

/** Removes the location and other metadata from a photo. Doesn't change videos and GIFs. */
const wholeFile = async (file: ChosenFile): Picking => {
  const { uri, fileName, type, fileSize, isVideo } = file
  const aspectRatio = aspectRatioOf(file)
  if (isVideo) return { uri, fileName, aspectRatio }
  if (type === 'image/gif') return { uri, fileName, type, fileSize, aspectRatio }
  const { width, height, ...photo } = await removePhotoMetadata(uri, type).catch(unreadable)
  // The aspect ratio comes from the new photo, because the chosen file's size may ignore the rotation.
  return { fileSize, ...photo, aspectRatio: aspectRatioOf({ width, height }) }
}

const mediumOf = (file: ChosenFile, { crop, onChosen }: PickMediaOptions) => {
  onChosen?.()
  return crop && !file.isVideo ? cropPhoto(file.uri) : wholeFile(file)
}

export const captureMedia = async (kind: 'photo' | 'video', options: PickMediaOptions = {}): Picking => {
  if (!(await mediaPicker.requestCamera())) {
    showCameraPermissionsError()
    return
  }
  const file = await mediaPicker.openCamera(kind)
  return file && mediumOf(file, options)
}

const choose = async (kind: MediaKind, options: PickMediaOptions): Picking => {
  const limit = options.maxSize || DEFAULT_MAX_SIZE
  const file = await mediaPicker.openLibrary(kind)
  if (!file) return
  if (file.fileSize && file.fileSize > limit) {
    return (await askForSmallerMedia(limit)) ? choose(kind, options) : undefined
  }
  return mediumOf(file, options)
}

const titles = {
  any: strings['media-picker-title'],
  photo: strings['photo-picker-title'],
  video: strings['video-picker-title'],
}

const waysToPick = (mediaType: MediaKind, options: PickMediaOptions) => {
  const hasPhotos = mediaType !== 'video'
  const hasVideos = mediaType !== 'photo'
  const isLibraryMixed = mediaType === 'any' && platformName() !== 'android'
  const way = (text: string, pick: () => Picking) => ({ text, pick })
  return [
    hasPhotos && way(strings['media-picker-take-photo-button-title'], () => captureMedia('photo', options)),
    hasPhotos &&
      !isLibraryMixed &&
      way(strings['media-picker-choose-photo-button-title'], () => choose('photo', options)),
    hasVideos && way(strings['media-picker-take-video-button-title'], () => captureMedia('video', options)),
    hasVideos &&
      !isLibraryMixed &&
      way(strings['media-picker-choose-video-button-title'], () => choose('video', options)),
    isLibraryMixed && way(strings['media-picker-choose-media-button-title'], () => choose('any', options)),
  ].filter((entry) => entry !== false)
}

/** Asks the user whether to use the camera or the library, and resolves with the picked file. */
export const pickMedia = ({ mediaType = 'any', ...options }: PickMediaOptions = {}) =>
  new Promise<PickedMedia | undefined>((resolve) =>
    showActionSheet(titles[mediaType], undefined, [
      ...waysToPick(mediaType, options).map(({ text, pick }) => ({ text, onPress: () => resolve(pick()) })),
      { text: strings.cancel, style: 'cancel', onPress: () => resolve(undefined) },
    ]),
  )
