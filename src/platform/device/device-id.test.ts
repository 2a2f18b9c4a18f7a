import { expect, it, vi } from 'vitest'

const phone = vi.hoisted(() => ({ name: 'ios', id: null as string | null }))
vi.mock('expo-application', () => ({ getAndroidId: () => phone.id, getIosIdForVendorAsync: async () => phone.id }))
vi.mock('./platform-name', () => ({ platformName: () => phone.name }))

it.each(['ios', 'android'])('rejects on %s if the phone has no device id', async (name) => {
  const { getDeviceId } = await import('./device-id.ts') // loads the phone version of this module
  Object.assign(phone, { name, id: null })
  await expect(getDeviceId()).rejects.toThrow()
  phone.id = '7'
  expect(await getDeviceId()).toBe('7')
})
