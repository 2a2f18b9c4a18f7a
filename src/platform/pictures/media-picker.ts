import {
  CameraType,
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker'
import { platformName } from '@/platform/device/platform-name'
import { type ChosenFile, PickerError } from './picked-media'

const LONGEST_VIDEO = 15
const quality = 0.99

const types = { photo: 'images', video: 'videos', any: ['images', 'videos'] } as const
export type MediaKind = keyof typeof types

/** Old Androids want a permission to keep what the camera takes. */
const errorOf = (error: unknown) => {
  const code = error instanceof Error && 'code' in error ? String(error.code) : ''
  if (code === 'ERR_USER_REJECTED_PERMISSIONS') return new PickerError('storage-refused', error)
  return code.startsWith('ERR_FAILED_TO_READ') ? new PickerError('unreadable', error) : error
}

/** Android makes a JPEG of every photo but a PNG, and names the type that it had before. */
const typeOf = ({ type, mimeType }: ImagePickerAsset) =>
  platformName() === 'ios' || type === 'video' || mimeType === 'image/png' ? mimeType : 'image/jpeg'

const firstFile = async (result: Promise<ImagePickerResult>): Promise<ChosenFile | undefined> => {
  const { assets } = await result.catch((error) => {
    throw errorOf(error)
  })
  const [file] = assets ?? []
  return (
    file && {
      uri: file.uri,
      isVideo: file.type === 'video',
      type: typeOf(file),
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
