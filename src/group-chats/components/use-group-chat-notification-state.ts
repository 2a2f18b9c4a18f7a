import { context } from '@/context'
import { useStream } from '@/hooks'

/** Whether the user has muted a group, and a function that mutes or unmutes the group. */
export const useGroupChatNotificationState = (groupId: string) => {
  const { selectors, actions } = context.notifications
  const groupChatIsMuted = useStream(selectors.isGroupChatMuted$(groupId))

  return {
    groupChatIsMuted,
    /** True while this setting is being fetched or changed for any group. */
    isOnPressDisabled: useStream(selectors.isGroupChatStatusPending$),
    onUpdateGroupChatNotificationStatus: () =>
      actions.updateGroupChatNotificationStatus({ groupId, isMuted: !groupChatIsMuted }),
  }
}
