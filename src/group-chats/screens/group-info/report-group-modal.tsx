import type { RefObject } from 'react'
import { useReportModal } from '@/components/report/use-report-modal'
import { ReportModalItem } from '@/components/sheet/report-modal-item'
import { Sheet, type SheetMethods } from '@/components/sheet/sheet'
import type { GroupMember } from '@/models/group-chats/group-members'
import { strings } from '@/resources/strings'

interface ReportGroupModalProps {
  groupId: string
  /** Nobody until the sheet opens for the first time. */
  member?: GroupMember
  bottomSheetRef: RefObject<SheetMethods | null>
}

/** What can be done about one member. */
export const ReportGroupModal = ({ groupId, member, bottomSheetRef }: ReportGroupModalProps) => {
  const { onBlockPress, onReportPress } = useReportModal({
    userId: member?.userId,
    reportedContent: `groupmessages/${groupId}`,
    dismissModal: () => bottomSheetRef.current?.dismiss(),
    openReportModal: () => bottomSheetRef.current?.present(),
    blockMessage: strings['delete-user-alert-message'], // in the group they are still heard
  })

  return (
    <Sheet ref={bottomSheetRef} label={strings['report-action-sheet-report-button-title']}>
      <ReportModalItem warning title={`${strings.block} ${member?.name ?? ''}`} onPress={onBlockPress} />
      <ReportModalItem warning title={strings['report-action-sheet-report-button-title']} onPress={onReportPress} />
    </Sheet>
  )
}
