import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { platformName } from '@/platform/device/platform-name'
import { type CropArea, getCropPixels, type PictureSize } from './crop-area'
import type { PickedMedia } from './picked-media'

/** Saves a part of a photo as a new photo. If the new photo is larger than `largest`, it is scaled down. */
export const saveCroppedPhoto = async (uri: string, cut: CropArea, largest: PictureSize): Promise<PickedMedia> => {
  // This also turns the photo upright if the camera was held sideways.
  const whole = await ImageManipulator.manipulate(uri).renderAsync()
  const { part, drawn } = getCropPixels(cut, whole, largest)
  const photo = await ImageManipulator.manipulate(whole).crop(part).resize(drawn).renderAsync()
  const saved = await photo.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })
  whole.release()
  photo.release()
  return { uri: saved.uri, type: 'image/jpeg' }
}

/** Creates a copy of a photo without its metadata, such as the location. */
export const removePhotoMetadata = async (uri: string, type?: string): Promise<PickedMedia & PictureSize> => {
  const drawing = ImageManipulator.manipulate(uri)
  const photo = await drawing.renderAsync()
  const isPng = type === 'image/png'
  const saved = await photo.saveAsync({
    format: isPng ? SaveFormat.PNG : SaveFormat.JPEG,
    // The quality of the photo, from 0 to 1. On iPhones, 0.99 would make the files several times as large.
    compress: platformName() === 'android' ? 0.99 : 0.9,
  })
  photo.release() // frees the memory of the photo, which may be hundreds of megabytes
  drawing.release()
  const { width, height } = saved
  return { uri: saved.uri, type: isPng ? 'image/png' : 'image/jpeg', width, height }
}
