import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { type Cut, pixelsOf, type Size } from './photo-cut'
import type { PickedMedia } from './picked-media'

/** Makes a new photo out of a part of one. */
export const cutPhoto = async (uri: string, cut: Cut, largest: Size): Promise<PickedMedia> => {
  const whole = await ImageManipulator.manipulate(uri).renderAsync() // upright, whichever way the camera was held
  const { part, drawn } = pixelsOf(cut, whole, largest)
  const photo = await ImageManipulator.manipulate(whole).crop(part).resize(drawn).renderAsync()
  const saved = await photo.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })
  whole.release()
  photo.release()
  return { uri: saved.uri, type: 'image/jpeg' }
}
