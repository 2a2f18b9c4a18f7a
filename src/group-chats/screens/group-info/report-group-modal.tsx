import type { RefObject } from 'react'
import { useReportModal } from '@/components/report/use-report-modal'
import { ReportModalItem } from '@/components/sheet/report-modal-item'
import { Sheet, type SheetMethods } from '@/components/sheet/sheet'
import type { GroupMember } from '@/models/group-chats/group-members'
import { strings } from '@/resources/strings'

interface ReportGroupModalProps {
  groupId: string
  /** The member to block or report. Undefined until the sheet opens for the first time. */
  member?: GroupMember
  bottomSheetRef: RefObject<SheetMethods | null>
}

/** The sheet to block or report a member. */
export const ReportGroupModal = ({ groupId, member, bottomSheetRef }: ReportGroupModalProps) => {
  const { onBlockPress, onReportPress } = useReportModal({
    userId: member?.userId,
    reportedContent: `groupmessages/${groupId}`,
    dismissModal: () => bottomSheetRef.current?.dismiss(),
    openReportModal: () => bottomSheetRef.current?.present(),
    // The default text isn't true for groups, where messages from a blocked person still arrive.
    blockMessage: strings['delete-user-alert-message'],
  })

  return (
    <Sheet ref={bottomSheetRef} label={strings['report-action-sheet-report-button-title']}>
      <ReportModalItem warning title={`${strings.block} ${member?.name ?? ''}`} onPress={onBlockPress} />
      <ReportModalItem warning title={strings['report-action-sheet-report-button-title']} onPress={onReportPress} />
    </Sheet>
  )
}
