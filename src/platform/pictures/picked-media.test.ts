import { expect, it } from 'vitest'
import { type PickedMedia, toLocalFile } from './picked-media'

it.each<[PickedMedia, 'photo' | 'video', name: string, type: string]>([
  [{ uri: 'file:///tmp/cat.JPG', type: 'image/jpeg' }, 'photo', 'cat.JPG', 'image/jpeg'],
  [{ uri: 'file:///tmp/1.MOV', fileName: 'cat.mov' }, 'video', 'cat.mov', 'video/mov'],
  [{ uri: 'file:///tmp/', type: 'image/png' }, 'photo', 'photo', 'image/png'],
  [{ uri: 'file:///tmp/IMG_1.JPG' }, 'photo', 'IMG_1.JPG', 'image/jpg'],
  [{ uri: 'content://media/17' }, 'video', '17', 'video/17'],
])('finds the name and type of a picked file, such as %o', (picked, kind, name, type) => {
  expect(toLocalFile(picked, kind)).toEqual({ name, uri: picked.uri, type })
})
