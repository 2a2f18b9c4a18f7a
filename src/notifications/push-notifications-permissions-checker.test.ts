import { beforeEach, expect, it, vi } from 'vitest'
import { load, StorageKeys, store } from '@/core/storage'
import { PushNotificationsPermissionsChecker } from './push-notifications-permissions-checker'

const { phone, events, showPopup } = vi.hoisted(() => ({
  phone: { name: '', isGranted: false, willGrant: false },
  events: [] as unknown[],
  showPopup: vi.fn(),
}))
vi.mock('@/platform/device/platform-name', () => ({ platformName: () => phone.name }))
vi.mock('@/platform/pushes/notification-permission', () => ({
  hasNotificationsPermission: async () => phone.isGranted,
  requestNotificationsPermission: async () => phone.willGrant,
}))
vi.mock('@/core/analytics', async (original) => ({
  ...(await original<object>()),
  Annals: { trackEvent: (name: string, { screen }: { screen: string }) => events.push([name, screen]) },
}))
vi.mock('@/navigation/popups/popup-provider', () => ({ PopupProvider: { showPopup } }))

const HOUR = 3_600_000
const NOW = 1_000 * HOUR

beforeEach(() => {
  vi.useFakeTimers({ now: NOW, toFake: ['Date'] })
  events.length = 0
  showPopup.mockReset()
  return () => vi.useRealTimers()
})

const on = { areNotificationsEnabled: true }
const off = { areNotificationsEnabled: false }

it.each`
  name         | isGranted | before                                       | after                                        | event                                       | isAsked
  ${'android'} | ${false}  | ${null}                                      | ${off}                                       | ${['disable-notifications', 'ClosedState']} | ${true}
  ${'android'} | ${true}   | ${null}                                      | ${on}                                        | ${['enable-notifications', 'DefaultState']} | ${false}
  ${'ios'}     | ${false}  | ${null}                                      | ${{ ...off, lastSeenTime: NOW }}             | ${['disable-notifications', 'SystemModal']} | ${false}
  ${'ios'}     | ${false}  | ${on}                                        | ${off}                                       | ${['disable-notifications', 'ClosedState']} | ${true}
  ${'ios'}     | ${true}   | ${{ ...off, lastSeenTime: NOW - HOUR }}      | ${{ ...on, lastSeenTime: NOW - HOUR }}       | ${['enable-notifications', 'ClosedState']}  | ${false}
  ${'ios'}     | ${false}  | ${{ ...off, lastSeenTime: NOW - 47 * HOUR }} | ${{ ...off, lastSeenTime: NOW - 47 * HOUR }} | ${undefined}                                | ${false}
  ${'ios'}     | ${false}  | ${{ ...off, lastSeenTime: NOW - 48 * HOUR }} | ${{ ...off, lastSeenTime: NOW - 48 * HOUR }} | ${undefined}                                | ${true}
`(
  'on $name, asks for notifications again only after 48 hours (already allowed: $isGranted)',
  async ({ name, isGranted, before, after, event, isAsked }) => {
    Object.assign(phone, { name, isGranted })
    await store(StorageKeys.NotificationsRequest, before)
    await PushNotificationsPermissionsChecker.checkAndRequestPermissions()
    expect(await load(StorageKeys.NotificationsRequest)).toEqual(after)
    expect(events).toEqual(event ? [event] : [])
    expect(showPopup).toHaveBeenCalledTimes(isAsked ? 1 : 0)
  },
)
