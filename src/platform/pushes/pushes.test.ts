import { beforeEach, expect, it, vi } from 'vitest'
import type { ApplicationState } from '@/platform/device/app-state'
import type { BackgroundPush, PushListeners } from './push-data'

/** Simulates the native side of an Android phone. */
const phone = vi.hoisted(() => ({
  task: async (_event: { data: unknown }): Promise<void> => {},
  hear: (_response: unknown): void => {},
  tellToken: (_token: { data: string }): void => {},
  state: 'background' as ApplicationState,
  changeState: (_state: ApplicationState): void => {},
  questions: 0,
  shown: new Map<string, string>(),
}))
vi.mock('expo', () => ({ requireOptionalNativeModule: () => null }))
vi.mock('expo-device', () => ({ isDevice: true }))
vi.mock('expo-file-system', () => ({}))
vi.mock('expo-task-manager', () => ({
  defineTask: (_: string, task: typeof phone.task) => Object.assign(phone, { task }),
}))
vi.mock('expo-notifications', () => ({
  DEFAULT_ACTION_IDENTIFIER: 'tap',
  AndroidImportance: {},
  addNotificationResponseReceivedListener: (hear: typeof phone.hear) => Object.assign(phone, { hear }),
  addPushTokenListener: (tellToken: typeof phone.tellToken) => Object.assign(phone, { tellToken }),
  clearLastNotificationResponse: () => {},
  dismissAllNotificationsAsync: async () => phone.shown.clear(),
  dismissNotificationAsync: async (identifier: string) => phone.shown.delete(identifier),
  getDevicePushTokenAsync: async () => {
    phone.tellToken({ data: 'token' })
    return { data: 'token' }
  },
  getLastNotificationResponse: () => null,
  registerTaskAsync: async () => {},
  scheduleNotificationAsync: async ({
    identifier = 'new',
    content,
  }: {
    identifier?: string
    content: { body: string }
  }) => phone.shown.set(identifier, content.body),
  setBadgeCountAsync: async (count: number) => count === 0 && phone.shown.clear(),
  setNotificationChannelAsync: async () => {},
  setNotificationHandler: () => {},
  unregisterForNotificationsAsync: async () => {},
}))
vi.mock('@/platform/device/app-state', () => ({
  getApplicationState: () => phone.state,
  onApplicationStateChange: (changeState: typeof phone.changeState) => {
    Object.assign(phone, { changeState })
    return () => {}
  },
}))
vi.mock('@/platform/device/platform-name', () => ({ platformName: () => 'android' }))
vi.mock('./notification-permission', () => ({
  requestNotificationsPermission: async () => {
    phone.questions += 1
  },
}))

const later = () => new Promise((passed) => setTimeout(passed, 20))

const start = async (listeners: Partial<PushListeners>) => {
  const { pushes } = await import('./pushes.ts') // loads the phone version of this module
  await pushes.unregister()
  pushes.start({ onRegister: () => {}, ...listeners } as PushListeners, '')
  await pushes.register()
  return pushes
}

/** A reply to a notification. The background task gets its data as a string, and the listener as an object. */
const response = (content: object) => ({
  actionIdentifier: 'Reply',
  userText: 'On my way',
  notification: { date: 1, request: { identifier: '1', trigger: { type: 'channel' }, content } },
})

/** Simulates a push in the background. The system has already shown an empty notification for it. */
const arrive = (messageId: string, text: string) => {
  phone.shown.set(messageId, '')
  return phone.task({ data: { messageId, notification: null, data: { title: 'Ben', text, dataString: null } } })
}

beforeEach(() => phone.shown.clear())

it('doesn’t end the background task before the user’s reply is sent', async () => {
  const done: unknown[] = []
  await start({
    onAction: async ({ data }) => {
      await later()
      done.push(data)
    },
  })

  const ended = phone.task({ data: response({ dataString: '{"replyTo":"7"}' }) })
  phone.hear(response({ data: { replyTo: '7' } }))
  await ended
  expect(done).toEqual([{ replyTo: '7' }])
})

it('shows a separate notification for each push, even if two arrive at once', async () => {
  const onBackgroundMessage = async ({ data, identifier }: BackgroundPush) => {
    await later()
    await pushes.show({ identifier, title: '', message: data.text ?? '', data })
    await pushes.setBadge(0)
  }
  const pushes = await start({ onBackgroundMessage })

  await Promise.all([arrive('1', 'Hi'), arrive('2', 'Are you there?')])
  expect([...phone.shown]).toEqual([
    ['1', 'Hi'],
    ['2', 'Are you there?'],
  ])
  await pushes.clear()
  expect(phone.shown.size).toBe(0)
})

it('asks the user to allow notifications only in the foreground', async () => {
  phone.questions = 0
  const onRegister = vi.fn()
  const pushes = await start({ onRegister })
  await later()
  expect(phone.questions).toBe(0)
  phone.changeState('active')
  expect(phone.questions).toBe(1)

  phone.tellToken({ data: 'renewed' })
  expect(onRegister.mock.calls).toEqual([[{ token: 'token' }], [{ token: 'renewed' }]])
  await pushes.unregister()
  phone.tellToken({ data: 'renewed' }) // simulates an iPhone, which may get the same token again
  expect(onRegister).toHaveBeenCalledTimes(3)
})
