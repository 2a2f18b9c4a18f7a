import { expect, it, vi } from 'vitest'

const phone = vi.hoisted(() => ({ name: 'ios', id: null as string | null }))
vi.mock('expo-application', () => ({ getAndroidId: () => phone.id, getIosIdForVendorAsync: async () => phone.id }))
vi.mock('./platform-name', () => ({ platformName: () => phone.name }))

it.each(['ios', 'android'])('takes no two phones for the same one that have no id yet (%s)', async (name) => {
  const { getDeviceId } = await import('./device-id.ts') // the phone's own: without the ending Node would take the browser's
  Object.assign(phone, { name, id: null })
  await expect(getDeviceId()).rejects.toThrow()
  phone.id = '7'
  expect(await getDeviceId()).toBe('7')
})
