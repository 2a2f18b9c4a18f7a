import { Annals, AnnalsEvents } from '@/core/analytics'
import { getCurrentHost } from '@/core/configuration'
import { addHttpScheme } from '@/core/hosts'
import { load, StorageKeys, store } from '@/core/storage'
import { isSessionStored } from '@/models/auth/credentials'
import { platformName } from '@/platform/device/platform-name'
import type { BackgroundPush, PushNotificationData, PushToShow } from '@/platform/pushes/push-data'
import { pushes } from '@/platform/pushes/pushes'
import { strings } from '@/resources/strings'
import { REPLY_ACTION } from './reply-action'
import { StreamingPushLogger } from './streaming-push-logger'

const addressOf = (image: string) =>
  image.startsWith('http') ? image : `${addHttpScheme(getCurrentHost('api'))}/${image.replace(/^\//, '')}`

const notificationOf = (data: PushNotificationData): PushToShow => ({
  title: data.title ?? '',
  message: data.text ?? '',
  ...(data.image && { largeIconUrl: addressOf(data.image) }),
  ...(data.replyTo && { reply: { action: REPLY_ACTION, placeholder: data.replyHint || strings['push-reply-hint'] } }),
  data,
})

const { CommonBadgeCount, StreamingBadgeCount } = StorageKeys

/** Each back end counts what it has sent; the icon shows the sum. */
const count = async (key: typeof CommonBadgeCount | typeof StreamingBadgeCount, unread?: string) => {
  if (!unread) return
  const other = await load(key === CommonBadgeCount ? StreamingBadgeCount : CommonBadgeCount)
  await store(key, Number(unread) || 0)
  await pushes.setBadge((Number(unread) || 0) + (Number(other) || 0))
}

/** Shows a push that has come while nobody looked. */
export const handleBackgroundPush = async ({ data, identifier }: Partial<BackgroundPush>) => {
  if (!data) return
  if (platformName() === 'android') {
    // It is for somebody who has left: their session was ended elsewhere, and the server still knows this phone.
    if (!(await isSessionStored())) return identifier ? pushes.hide(identifier) : undefined
    await pushes.show({ identifier, ...notificationOf(data) })
    await count(StreamingBadgeCount, data.cpsBadge)
    await count(CommonBadgeCount, data.badge)
  }
  if (StreamingPushLogger.isStreamingPush(data)) StreamingPushLogger.log('received', data)
  else Annals.trackEvent(AnnalsEvents.ReceivePushNotification, { 'notification-payload': { ...data } })
}
