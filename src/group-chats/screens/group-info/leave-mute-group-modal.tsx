import type { RefObject } from 'react'
import { ReportModalItem } from '@/components/sheet/report-modal-item'
import { Sheet, type SheetMethods } from '@/components/sheet/sheet'
import { context } from '@/context'
import { useGroupChatNotificationState } from '@/group-chats/components/use-group-chat-notification-state'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'

interface LeaveMuteGroupModalProps {
  groupId: string
  bottomSheetRef: RefObject<SheetMethods | null>
}

export const LeaveMuteGroupModal = ({ groupId, bottomSheetRef }: LeaveMuteGroupModalProps) => {
  const {
    groupChatIsMuted: isMuted,
    isOnPressDisabled,
    onUpdateGroupChatNotificationStatus: onMutePress,
  } = useGroupChatNotificationState(groupId)

  const leave = () => {
    const isPride = context.groupChats.selectors.getGroupById(groupId)?.isPride
    bottomSheetRef.current?.dismiss()
    Navigator.navigate(RootRoutes.GroupLeave, { groupId, isMuted, onMutePress, isPride })
  }

  return (
    <Sheet ref={bottomSheetRef} label={strings['group-options']}>
      <ReportModalItem
        title={strings[isMuted ? 'unmute' : 'mute']}
        disabled={isOnPressDisabled}
        onPress={onMutePress}
      />
      <ReportModalItem warning title={strings['leave-chat']} onPress={leave} />
    </Sheet>
  )
}
