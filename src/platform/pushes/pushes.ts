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
  const ofPush = trigger && 'payload' in trigger ? trigger.payload : undefined // the data of the push on iPhones
  // In a background task, the data of the notification is a string.
  const fields = content.data ?? JSON.parse((content as { dataString?: string }).dataString ?? '{}')
  return { ...ofPush, ...fields }
}

/**
 * The taps and replies that were handled. The value of a reply is the promise of its handler. The system may report the
 * same tap several times, but it must be handled only once.
 */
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
  // Without this call, Android would show for ever that the reply is being sent.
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

/**
 * Downloads the picture of a notification, because the system shows only local files. Resolves with undefined if this
 * fails.
 */
const fileOf = async (address: string) => {
  try {
    return (await File.downloadFileAsync(address, Paths.cache, { idempotent: true })).uri
  } catch {
    return undefined
  }
}

/**
 * Asks the user to allow notifications as soon as the application is in the foreground. In the background, the library
 * would store a refusal without asking.
 */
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
    importance: Notifications.AndroidImportance.HIGH, // makes notifications also appear at the top of the screen
  })
  defineTask<Notifications.NotificationTaskPayload>(TASK, ({ data }) => hearInBackground(data, listeners))
  void Notifications.registerTaskAsync(TASK)
  askOnceInFront()
}

/** The listeners of `start`. Undefined before `start`, and in the iPhone simulator, where pushes are off. */
let listening: PushListeners | undefined
let known = ''

/** Passes a new push token to `onRegister`. The phone may report the same token twice. */
const tellToken = ({ data }: Notifications.DevicePushToken) => {
  const token = String(data)
  if (token !== known) listening?.onRegister({ token })
  known = token
}

export const pushes = {
  /** Call this function at launch, so that no push is missed. Only browsers use `_host`. */
  start: (listeners: PushListeners, _host: string): void => {
    if (platformName() === 'ios' && !isDevice) return // the iPhone simulator may have no push token
    // In the foreground, the system shows no notifications, because the application shows notices of its own.
    const none = { shouldShowBanner: false, shouldShowList: false, shouldPlaySound: false, shouldSetBadge: false }
    Notifications.setNotificationHandler({ handleNotification: async () => none })
    Notifications.addNotificationResponseReceivedListener((response) => hear(response, listeners))
    const launch = Notifications.getLastNotificationResponse()
    if (launch) hear(launch, listeners)
    if (platformName() === 'android') prepareAndroid(listeners)
    listening = listeners
    Notifications.addPushTokenListener(tellToken)
  },

  /** Registers this phone for pushes, and passes a new push token to `onRegister`. */
  register: async (): Promise<void> => {
    try {
      if (listening) tellToken(await Notifications.getDevicePushTokenAsync())
    } catch (error) {
      listening?.onRegistrationError(error)
    }
  },

  /** Stops all pushes to this phone. `register` starts them again, usually with a new push token. */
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

  /** Removes a notification that the system has shown. */
  hide: (identifier: string): Promise<void> => Notifications.dismissNotificationAsync(identifier),

  getBadge: (): Promise<number> => Notifications.getBadgeCountAsync(),
  /**
   * Sets the number on the application's icon. On Android, 0 has no effect. Use `clear` instead, which also removes all
   * notifications.
   */
  setBadge: async (count: number): Promise<void> => {
    if (count > 0 || platformName() === 'ios') await Notifications.setBadgeCountAsync(count)
  },

  /**
   * Removes all notifications and the number on the application's icon. On iPhones, also resets the native push
   * counter.
   */
  clear: async (): Promise<void> => {
    await Promise.all([Notifications.dismissAllNotificationsAsync(), Notifications.setBadgeCountAsync(0)])
    const counter = requireOptionalNativeModule<{ clearBadgeCounter: (group: string) => void }>(
      'PushNotificationCounter',
    )
    counter?.clearBadgeCounter(APP_GROUP)
  },
}
