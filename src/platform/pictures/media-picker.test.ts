import { expect, it, vi } from 'vitest'
import type { PlatformName } from '@/platform/device/platform-name'

const phone = vi.hoisted(() => ({ platform: 'android' as PlatformName, give: async (): Promise<unknown> => undefined }))
vi.mock('expo-image-picker', () => ({ CameraType: {}, launchImageLibraryAsync: () => phone.give() }))
vi.mock('@/platform/device/platform-name', () => ({ platformName: () => phone.platform }))

const { mediaPicker } = await import('./media-picker.ts') // the phone's own: without the ending Node would take the browser's
const choose = () => mediaPicker.openLibrary('any')

const asset = { width: 1, height: 1, fileSize: 1, fileName: null }

it.each([
  ['android', { type: 'image', uri: 'file:///a.jpeg', mimeType: 'image/heic' }, 'image/jpeg'],
  ['android', { type: 'image', uri: 'file:///a.webp', mimeType: 'image/webp' }, 'image/jpeg'],
  ['android', { type: 'image', uri: 'file:///a.png', mimeType: 'image/png' }, 'image/png'],
  ['android', { type: 'video', uri: 'file:///a.mp4', mimeType: 'video/mp4' }, 'video/mp4'],
  ['ios', { type: 'image', uri: 'file:///a.gif', mimeType: 'image/gif' }, 'image/gif'],
] as const)('tells on %s of %o what the file really is', async (platform, file, type) => {
  Object.assign(phone, { platform, give: async () => ({ canceled: false, assets: [{ ...asset, ...file }] }) })
  expect(await choose()).toMatchObject({ type, isVideo: file.type === 'video' })
})

it('tells who has backed out from who could not choose', async () => {
  phone.give = async () => ({ canceled: true, assets: null })
  expect(await choose()).toBeUndefined()

  for (const [code, reason] of [
    ['ERR_USER_REJECTED_PERMISSIONS', 'storage-refused'],
    ['ERR_FAILED_TO_READ_FILE', 'unreadable'],
  ]) {
    phone.give = async () => Promise.reject(Object.assign(new Error('Refused'), { code }))
    await expect(choose()).rejects.toMatchObject({ reason })
  }
})
