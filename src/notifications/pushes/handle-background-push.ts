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

/**
 * Two servers send pushes, and each server counts its own unread pushes. The badge on the application's icon shows the
 * sum.
 */
const updateBadge = async (key: typeof CommonBadgeCount | typeof StreamingBadgeCount, unread?: string) => {
  if (!unread) return
  const other = await load(key === CommonBadgeCount ? StreamingBadgeCount : CommonBadgeCount)
  await store(key, Number(unread) || 0)
  await pushes.setBadge((Number(unread) || 0) + (Number(other) || 0))
}

/** Handles a push that arrives in the background. On Android, the application has to show the notification itself. */
export const handleBackgroundPush = async ({ data, identifier }: Partial<BackgroundPush>) => {
  if (!data) return
  if (platformName() === 'android') {
    // If no user is signed in, the push is for the previous user. This happens if the session was ended on another
    // phone.
    if (!(await isSessionStored())) return identifier ? pushes.hide(identifier) : undefined
    await pushes.show({ identifier, ...notificationOf(data) })
    await updateBadge(StreamingBadgeCount, data.cpsBadge)
    await updateBadge(CommonBadgeCount, data.badge)
  }
  if (StreamingPushLogger.isStreamingPush(data)) StreamingPushLogger.log('received', data)
  else Annals.trackEvent(AnnalsEvents.ReceivePushNotification, { 'notification-payload': { ...data } })
}
