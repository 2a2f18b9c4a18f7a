import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { platformName } from '@/platform/device/platform-name'
import { type CropArea, getCropPixels, type PictureSize } from './crop-area'
import type { PickedMedia } from './picked-media'

/** Makes a new photo out of a part of one. */
export const saveCroppedPhoto = async (uri: string, cut: CropArea, largest: PictureSize): Promise<PickedMedia> => {
  const whole = await ImageManipulator.manipulate(uri).renderAsync() // upright, whichever way the camera was held
  const { part, drawn } = getCropPixels(cut, whole, largest)
  const photo = await ImageManipulator.manipulate(whole).crop(part).resize(drawn).renderAsync()
  const saved = await photo.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })
  whole.release()
  photo.release()
  return { uri: saved.uri, type: 'image/jpeg' }
}

/** Makes a new photo that looks the same. Its file says nothing else, such as where the photo was taken. */
export const removePhotoMetadata = async (uri: string, type?: string): Promise<PickedMedia & PictureSize> => {
  const drawing = ImageManipulator.manipulate(uri)
  const photo = await drawing.renderAsync()
  const isPng = type === 'image/png'
  const saved = await photo.saveAsync({
    format: isPng ? SaveFormat.PNG : SaveFormat.JPEG,
    compress: platformName() === 'android' ? 0.99 : 0.9, // iPhones' small files would become several times as large
  })
  photo.release() // a large photo takes hundreds of megabytes
  drawing.release()
  const { width, height } = saved
  return { uri: saved.uri, type: isPng ? 'image/png' : 'image/jpeg', width, height }
}
