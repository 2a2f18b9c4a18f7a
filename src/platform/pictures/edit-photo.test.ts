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

const { removePhotoMetadata } = await import('./edit-photo.ts') // loads the phone version of this module

it.each([
  ['image/heic', 'jpeg'],
  ['image/webp', 'jpeg'],
  ['image/png', 'png'],
  [undefined, 'jpeg'],
])('saves a photo of type %s as %s', async (type, format) =>
  expect(await removePhotoMetadata('file:///1', type)).toEqual({
    uri: `file:///drawn.${format}`,
    type: `image/${format}`,
    ...size,
  }),
)
