import { context } from '@/context'
import { useStream } from '@/hooks'

/** Whether the user has silenced a group, and how to change that. All who show it show the same. */
export const useGroupChatNotificationState = (groupId: string) => {
  const { selectors, actions } = context.notifications
  const groupChatIsMuted = useStream(selectors.isGroupChatMuted$(groupId))

  return {
    groupChatIsMuted,
    /** They are read and changed one after another. */
    isOnPressDisabled: useStream(selectors.isGroupChatStatusPending$),
    onUpdateGroupChatNotificationStatus: () =>
      actions.updateGroupChatNotificationStatus({ groupId, isMuted: !groupChatIsMuted }),
  }
}
