import {
  CameraType,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker'
import { type ChosenFile, MediaPickerError } from './picked-media'

const LONGEST_VIDEO = 15
/** Files come as they are: a photo is drawn anew before it is sent, and twice would take twice the time and memory. */
const quality = 1

const types = { photo: 'images', video: 'videos', any: ['images', 'videos'] } as const
export type MediaKind = keyof typeof types

/**
 * Old Androids want a permission to keep what the camera takes. The words tell it, since the release build for Android
 * renames the kinds of errors, from which their codes are made.
 */
const errorOf = (error: unknown) => {
  const text = String(error)
  if (text.includes('User rejected permissions')) return new MediaPickerError('storage-refused', error)
  const isUnreadable = /Failed to (read|extract|write a file)|lacks 'file' scheme/.test(text) // the last two: it's gone
  return isUnreadable ? new MediaPickerError('unreadable', error) : error
}

const firstFile = async (result: Promise<ImagePickerResult>): Promise<ChosenFile | undefined> => {
  const { assets } = await result.catch((error) => {
    throw errorOf(error)
  })
  const [file] = assets ?? []
  return (
    file && {
      uri: file.uri,
      isVideo: file.type === 'video',
      type: file.mimeType,
      fileSize: file.fileSize,
      width: file.width,
      height: file.height,
    }
  )
}

/** The phone's own camera and photo library. Each gives nothing when the user backs out. */
export const mediaPicker = {
  /** Asks only who hasn't been asked yet. Tells whether the camera may be used. */
  requestCamera: async (): Promise<boolean> => (await requestCameraPermissionsAsync()).granted,

  /** Opens the front camera. */
  openCamera: (kind: 'photo' | 'video') =>
    firstFile(
      launchCameraAsync({
        mediaTypes: types[kind],
        cameraType: CameraType.front,
        videoMaxDuration: LONGEST_VIDEO,
        quality,
      }),
    ),

  /** The system shows the library itself and hands over only what was chosen, so it needs no permission. */
  openLibrary: (kind: MediaKind) => firstFile(launchImageLibraryAsync({ mediaTypes: [types[kind]].flat(), quality })),
}
