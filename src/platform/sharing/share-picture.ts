import { isAvailableAsync, shareAsync } from 'expo-sharing'
import type { RefObject } from 'react'
import type { HostInstance } from 'react-native'
import { captureRef, releaseCapture } from 'react-native-view-shot'

/** Takes a screenshot of a view, and saves it in a temporary file. Call `discard` to delete the file. */
export const captureView = async (view: RefObject<HostInstance | null>) => {
  const path = await captureRef(view, { format: 'jpg', quality: 1 })
  return {
    uri: path.startsWith('file://') ? path : `file://${path}`,
    discard: () => releaseCapture(path),
  }
}

/** Opens the system's share sheet with a picture. Resolves with false if the picture can't be shared. */
export const sharePicture = async (uri: string) => {
  if (uri === '' || !(await isAvailableAsync())) return false
  await shareAsync(uri, { mimeType: 'image/jpeg' })
  return true
}
