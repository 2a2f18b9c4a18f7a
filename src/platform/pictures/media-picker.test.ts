import { expect, it, vi } from 'vitest'

const phone = vi.hoisted(() => ({ give: async (): Promise<unknown> => undefined }))
vi.mock('expo-image-picker', () => ({ CameraType: {}, launchImageLibraryAsync: () => phone.give() }))

const { mediaPicker } = await import('./media-picker.ts') // loads the phone version of this module
const choose = () => mediaPicker.openLibrary('any')

it('rejects with the reason if a photo can’t be picked', async () => {
  phone.give = async () => ({ canceled: true, assets: null })
  expect(await choose()).toBeUndefined()

  for (const [cause, reason] of [
    ['User rejected permissions', 'storage-refused'],
    ['Failed to read picked image', 'unreadable'],
    ["java.lang.IllegalArgumentException: Uri lacks 'file' scheme: content://media/17", 'unreadable'],
    ['java.io.IOException: write failed: ENOSPC (No space left on device)', undefined],
  ]) {
    const failure = new Error(
      `Call to function 'ExponentImagePicker.launchImageLibraryAsync' has been rejected.\n→ Caused by: ${cause}`,
    )
    phone.give = () => Promise.reject(failure)
    const error = await choose().catch((thrown) => thrown)
    expect(error.reason).toBe(reason)
  }
})
