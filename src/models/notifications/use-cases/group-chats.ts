import { map } from 'rxjs'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { type ActionOptions, createUseCase, LoadState } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { inOrder, type Work } from '@/core/work'
import type { NotificationsDeps } from '../notifications-reducers'

interface OfGroup extends ActionOptions {
  groupId: string
}

/** Fetches whether the user has muted a group chat. */
export const { action: fetchGroupChatNotificationStatusAction } = createUseCase(
  'notifications.fetch-group-chat-notification-status',
  inOrder(async ({ groupId }: OfGroup, { deps, label, request }: Work<NotificationsDeps>) => {
    if (!groupId) return
    deps.setLoadState(label, { groupChatIsMutedLoadState: LoadState.Pending })
    try {
      const { isMuted } = await request((me) => deps.apiGetGroupMessagesNotificationStatus(me, groupId))
      deps.setGroupChatIsMuted(label, {
        groupId,
        isMuted: isMuted === true,
        groupChatIsMutedLoadState: LoadState.Fulfilled,
      })
      deps.persist()
    } catch (error) {
      deps.setLoadState(label, { groupChatIsMutedLoadState: LoadState.Rejected })
      throw error
    }
  }),
)

/** Mutes or unmutes a group chat optimistically. If the request fails, rolls back the change. */
export const { action: updateGroupChatNotificationStatusAction } = createUseCase(
  'notifications.update-group-chat-notifications-status',
  inOrder(async ({ groupId, isMuted }: OfGroup & { isMuted: boolean }, work: Work<NotificationsDeps>) => {
    const { deps, label } = work
    const wasMuted = deps.getState().groupChatNotificationsState[groupId] ?? false
    deps.setGroupChatIsMuted(label, { groupId, isMuted, groupChatIsMutedUpdateState: LoadState.Pending })
    try {
      const change = isMuted
        ? deps.apiPostGroupMessagesNotificationStatus
        : deps.apiDeleteGroupMessagesNotificationStatus
      await makeSure(work, {
        write: (me) => change(me, groupId),
        check: (me) =>
          deps
            .apiGetGroupMessagesNotificationStatus(me, groupId)
            .pipe(map((now) => (now.isMuted === true) === isMuted)),
      })
    } catch (error) {
      deps.setGroupChatIsMuted(label, {
        groupId,
        isMuted: wasMuted,
        groupChatIsMutedUpdateState: LoadState.Rejected,
      })
      throw error
    }
    deps.setLoadState(label, { groupChatIsMutedUpdateState: LoadState.Fulfilled })
    Annals.trackEvent(AnnalsEvents.GroupChatNotificationStatus, {
      userId: deps.getCurrentUserId?.() ?? '',
      groupId,
      isMuted,
    })
    deps.persist()
  }),
)
