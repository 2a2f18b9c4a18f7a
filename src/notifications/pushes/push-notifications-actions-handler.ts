import { filter, firstValueFrom } from 'rxjs'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { MessageType } from '@/core/enums'
import { promisifyAction } from '@/core/framework'
import { loginState } from '@/models/auth/login-state'
import { isUserRestricted } from '@/models/current-user/is-user-restricted'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import { isUserId } from '@/navigation/links/link-paths'
import type { PushNotification } from '@/platform/pushes/push-data'
import { pushes } from '@/platform/pushes/pushes'
import { REPLY_ACTION } from './reply-action'

/**
 * Sends the reply that the user has typed into a notification. At launch, this waits until it is known whether a user
 * is signed in.
 */
const handleReply = async ({ data, replyText }: PushNotification) => {
  const { replyTo = '' } = data
  if (!replyText?.trim() || !isUserId(replyTo)) return
  if (!(await firstValueFrom(loginState.isLoggedIn$.pipe(filter((isLoggedIn) => isLoggedIn !== null))))) return
  if (isUserRestricted(context.currentUser.selectors.user) && !isCustomerSupport(replyTo)) return

  const message = { type: MessageType.Text, content: replyText } as const
  const sent = promisifyAction(context.messages.actions.sendMessage, { userId: replyTo, message })
  Annals.trackEvent(AnnalsEvents.ViewPushNotification, { 'notification-payload': { ...data } })
  const unread = await pushes.getBadge()
  if (unread > 0) await pushes.setBadge(unread - 1)
  await sent
}

export const PushNotificationsActionsHandler = {
  handleReply,
  onAction: async (notification: PushNotification) => {
    if (notification.action === REPLY_ACTION) await handleReply(notification)
  },
}
