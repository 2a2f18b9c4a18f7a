import { expect, it, vi } from 'vitest'

const size = { width: 3, height: 4 }
vi.mock('expo-image-manipulator', () => {
  const saveAsync = async ({ format }: { format: string }) => ({ uri: `file:///drawn.${format}`, ...size })
  const photo = { saveAsync, release: () => {} }
  return {
    SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
    ImageManipulator: { manipulate: () => ({ renderAsync: async () => photo, release: () => {} }) },
  }
})

const { removePhotoMetadata } = await import('./edit-photo.ts') // the phone's own: without the ending Node would take the browser's

it.each([
  ['image/heic', 'jpeg'],
  ['image/webp', 'jpeg'],
  ['image/png', 'png'],
  [undefined, 'jpeg'],
])('makes of a photo of type %s a file that every phone can show', async (type, format) =>
  expect(await removePhotoMetadata('file:///1', type)).toEqual({
    uri: `file:///drawn.${format}`,
    type: `image/${format}`,
    ...size,
  }),
)
