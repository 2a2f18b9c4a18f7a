import { expect, it, vi } from 'vitest'
import type { PushListeners } from './push-data'

const android = vi.hoisted(() => ({
  task: async (_event: { data: unknown }): Promise<void> => {},
  hear: (_response: unknown): void => {},
}))
vi.mock('expo', () => ({ requireOptionalNativeModule: () => undefined }))
vi.mock('expo-device', () => ({ isDevice: true }))
vi.mock('expo-file-system', () => ({}))
vi.mock('expo-task-manager', () => ({
  defineTask: (_: string, task: typeof android.task) => Object.assign(android, { task }),
}))
vi.mock('expo-notifications', () => ({
  DEFAULT_ACTION_IDENTIFIER: 'tap',
  AndroidImportance: {},
  addNotificationResponseReceivedListener: (hear: typeof android.hear) => Object.assign(android, { hear }),
  addPushTokenListener: () => {},
  clearLastNotificationResponse: () => {},
  dismissNotificationAsync: async () => {},
  getDevicePushTokenAsync: async () => ({ data: 'token' }),
  getLastNotificationResponse: () => null,
  registerTaskAsync: async () => {},
  setNotificationChannelAsync: async () => {},
  setNotificationHandler: () => {},
}))
vi.mock('@/platform/device/app-state', () => ({ applicationState: () => 'background' }))
vi.mock('@/platform/device/platform-name', () => ({ platformName: () => 'android' }))
vi.mock('./notification-permission', () => ({ requestNotificationsPermission: async () => true }))

/** As the phone's own side writes it: the fields are a text there, and a record for the listener. */
const response = (content: object) => ({
  actionIdentifier: 'Reply',
  userText: 'On my way',
  notification: { date: 1, request: { identifier: '1', trigger: { type: 'channel' }, content } },
})

it('has a reply sent before the task ends, after which Android lets nothing go on', async () => {
  const { pushes } = await import('./pushes.ts') // the phone's own: without the ending Node would take the browser's
  const done: unknown[] = []
  const onAction = async ({ data }: { data: object }) => {
    await new Promise((sent) => setTimeout(sent, 20))
    done.push(data)
  }
  pushes.start({ onAction, onRegister: () => {} } as unknown as PushListeners, '')

  const ended = android.task({ data: response({ dataString: '{"replyTo":"7"}' }) })
  android.hear(response({ data: { replyTo: '7' } }))
  await ended
  expect(done).toEqual([{ replyTo: '7' }])
})
