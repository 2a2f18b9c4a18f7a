import {
  CameraType,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker'
import { type ChosenFile, MediaPickerError } from './picked-media'

const LONGEST_VIDEO = 15
/** The quality of picked photos. With 1, the picker doesn't compress them. The application compresses them later. */
const quality = 1

const types = { photo: 'images', video: 'videos', any: ['images', 'videos'] } as const
export type MediaKind = keyof typeof types

/**
 * Finds out from an error's message why picking a file has failed. Release builds for Android change the error's code,
 * so the code can't be used.
 */
const errorOf = (error: unknown) => {
  const text = String(error)
  if (text.includes('User rejected permissions')) return new MediaPickerError('storage-refused', error)
  // These messages mean that the file can't be read or copied, for example because it no longer exists.
  const isUnreadable = /Failed to (read|extract|write a file)|lacks 'file' scheme/.test(text)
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

/** The phone's camera and photo library. `openCamera` and `openLibrary` resolve with undefined if the user cancels. */
export const mediaPicker = {
  /** Asks for the permission to use the camera, if the system still can. Resolves with true if it is granted. */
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

  /**
   * Opens the photo library. This needs no permission, because the application gets only the file that the user
   * chooses.
   */
  openLibrary: (kind: MediaKind) => firstFile(launchImageLibraryAsync({ mediaTypes: [types[kind]].flat(), quality })),
}
