import { CameraType, launchCameraAsync, requestCameraPermissionsAsync } from 'expo-image-picker'
import type { PickedMedia } from './picked-media'

/** The phone's own camera. */
export const camera = {
  /** Asks only who hasn't been asked yet. Tells whether the camera may be used. */
  requestPermission: async (): Promise<boolean> => (await requestCameraPermissionsAsync()).granted,

  /** A photo by the front camera; nothing when the user backs out. */
  takePhoto: async (): Promise<PickedMedia | undefined> => {
    const { assets } = await launchCameraAsync({ mediaTypes: 'images', cameraType: CameraType.front, quality: 0.99 })
    const photo = assets?.[0]
    return photo && { uri: photo.uri, type: photo.mimeType, fileSize: photo.fileSize }
  },
}
