import { requireOptionalNativeModule } from 'expo'
import { isDevice } from 'expo-device'
import { File, Paths } from 'expo-file-system'
import * as Notifications from 'expo-notifications'
import { defineTask } from 'expo-task-manager'
import { getApplicationState, onApplicationStateChange } from '@/platform/device/app-state'
import { platformName } from '@/platform/device/platform-name'
import { NOTIFICATION_CHANNEL } from './notification-channel'
import { requestNotificationsPermission } from './notification-permission'
import type { PushListeners, PushNotification, PushNotificationData, PushToShow } from './push-data'

const CATEGORY = 'reply'
const TASK = 'pushes'
const APP_GROUP = 'group.com.quentra.ios'

type Data = Record<string, unknown>
const dataOf = ({ request: { content, trigger } }: Notifications.Notification): PushNotificationData => {
  const ofPush = trigger && 'payload' in trigger ? trigger.payload : undefined // an iPhone keeps the fields there
  // What comes to a task is as the system has it: the fields are a text.
  const fields = content.data ?? JSON.parse((content as { dataString?: string }).dataString ?? '{}')
  return { ...ofPush, ...fields }
}

/** What is done about each. The launch, the listener and the task may all tell of the same one. */
const answered = new Map<string, Promise<void> | void>()

const hear = (response: Notifications.NotificationResponse, listeners: PushListeners) => {
  const { notification, actionIdentifier, userText } = response
  const key = [notification.request.identifier, notification.date, actionIdentifier, userText].join()
  if (!answered.has(key)) answered.set(key, answer(response, listeners))
  return answered.get(key)
}

const answer = (response: Notifications.NotificationResponse, { onAction, onNotification }: PushListeners) => {
  const { notification, actionIdentifier, userText } = response
  Notifications.clearLastNotificationResponse()
  const push: PushNotification = { data: dataOf(notification) }
  if (actionIdentifier === Notifications.DEFAULT_ACTION_IDENTIFIER) return onNotification(push)
  // Until it is gone, Android shows a reply as on its way.
  void Notifications.dismissNotificationAsync(notification.request.identifier)
  return onAction({ ...push, action: actionIdentifier, replyText: userText })
}

const hearInBackground = async (payload: Notifications.NotificationTaskPayload, listeners: PushListeners) => {
  if ('actionIdentifier' in payload) return hear(payload, listeners)
  if (getApplicationState() === 'active') return
  const { dataString, ...fields } = payload.data ?? {}
  const data: Data = dataString ? JSON.parse(dataString) : fields
  const messageId = 'messageId' in payload ? payload.messageId : undefined
  const identifier = [data.tag, messageId].find((name) => typeof name === 'string')
  await listeners.onBackgroundMessage({ data, identifier })
}

/** The system shows files only. A picture that can't be had keeps no notification back. */
const fileOf = async (address: string) => {
  try {
    return (await File.downloadFileAsync(address, Paths.cache, { idempotent: true })).uri
  } catch {
    return undefined
  }
}

/** Only somebody who looks can answer. Without a screen the library would note down that they have refused for good. */
const askOnceInFront = () => {
  if (getApplicationState() === 'active') return void requestNotificationsPermission()
  const stop = onApplicationStateChange((state) => {
    if (state !== 'active') return
    stop()
    void requestNotificationsPermission()
  })
}

const prepareAndroid = (listeners: PushListeners) => {
  void Notifications.setNotificationChannelAsync(NOTIFICATION_CHANNEL.id, {
    name: NOTIFICATION_CHANNEL.name,
    importance: Notifications.AndroidImportance.HIGH, // shows at the upper edge, as messages do
  })
  defineTask<Notifications.NotificationTaskPayload>(TASK, ({ data }) => hearInBackground(data, listeners))
  void Notifications.registerTaskAsync(TASK)
  askOnceInFront()
}

/** Nobody in a simulator, which gets no pushes. */
let listening: PushListeners | undefined
let known = ''

/** The phone tells of a token both as an answer and as an event. */
const tellToken = ({ data }: Notifications.DevicePushToken) => {
  const token = String(data)
  if (token !== known) listening?.onRegister({ token })
  known = token
}

export const pushes = {
  /** To be called while the script loads, so that nothing is missed. `_host` is for browsers. */
  start: (listeners: PushListeners, _host: string): void => {
    if (platformName() === 'ios' && !isDevice) return // a simulator gets none
    const none = { shouldShowBanner: false, shouldShowList: false, shouldPlaySound: false, shouldSetBadge: false }
    Notifications.setNotificationHandler({ handleNotification: async () => none }) // in front, banners of our own tell
    Notifications.addNotificationResponseReceivedListener((response) => hear(response, listeners))
    const launch = Notifications.getLastNotificationResponse()
    if (launch) hear(launch, listeners)
    if (platformName() === 'android') prepareAndroid(listeners)
    listening = listeners
    Notifications.addPushTokenListener(tellToken)
  },

  /** Has pushes sent to this phone, and tells the listeners under which token. */
  register: async (): Promise<void> => {
    try {
      if (listening) tellToken(await Notifications.getDevicePushTokenAsync())
    } catch (error) {
      listening?.onRegistrationError(error)
    }
  },

  /** What is sent to the token reaches nobody from now on. The next one is new, but an iPhone may get the same again. */
  unregister: async (): Promise<void> => {
    if (listening) await Notifications.unregisterForNotificationsAsync()
    known = ''
  },

  show: async ({ identifier, title, message, largeIconUrl, reply, data }: PushToShow): Promise<void> => {
    const image = largeIconUrl && (await fileOf(largeIconUrl))
    if (reply) {
      await Notifications.setNotificationCategoryAsync(CATEGORY, [
        {
          identifier: reply.action,
          buttonTitle: reply.action,
          textInput: { placeholder: reply.placeholder, submitButtonTitle: reply.action },
          options: { opensAppToForeground: false },
        },
      ])
    }
    await Notifications.scheduleNotificationAsync({
      identifier,
      content: {
        title,
        body: message,
        data: { ...data },
        ...(reply && { categoryIdentifier: CATEGORY }),
        ...(image && { image }),
      },
      trigger: { channelId: NOTIFICATION_CHANNEL.id },
    })
  },

  /** Takes away what the system has shown by itself. */
  hide: (identifier: string): Promise<void> => Notifications.dismissNotificationAsync(identifier),

  getBadge: (): Promise<number> => Notifications.getBadgeCountAsync(),
  /** Android takes 0 for the wish to clear all notifications, which only `clear` has. */
  setBadge: async (count: number): Promise<void> => {
    if (count > 0 || platformName() === 'ios') await Notifications.setBadgeCountAsync(count)
  },

  /** Takes away what the phone shows of this application, its badge, and what its native side has counted. */
  clear: async (): Promise<void> => {
    await Promise.all([Notifications.dismissAllNotificationsAsync(), Notifications.setBadgeCountAsync(0)])
    const counter = requireOptionalNativeModule<{ clearBadgeCounter: (group: string) => void }>(
      'PushNotificationCounter',
    )
    counter?.clearBadgeCounter(APP_GROUP)
  },
}
