import { isAvailableAsync, shareAsync } from 'expo-sharing'
import type { RefObject } from 'react'
import type { HostInstance } from 'react-native'
import { captureRef, releaseCapture } from 'react-native-view-shot'

/** Takes a picture of a view. It stays in a temporary file until it is discarded. */
export const captureView = async (view: RefObject<HostInstance | null>) => {
  const path = await captureRef(view, { format: 'jpg', quality: 1 })
  return {
    uri: path.startsWith('file://') ? path : `file://${path}`,
    discard: () => releaseCapture(path),
  }
}

/** Offers the picture to the applications that take one. False when there is no way to. */
export const sharePicture = async (uri: string) => {
  if (uri === '' || !(await isAvailableAsync())) return false
  await shareAsync(uri, { mimeType: 'image/jpeg' })
  return true
}
