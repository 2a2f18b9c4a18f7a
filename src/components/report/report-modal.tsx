import type { Ref } from 'react'
import { ReportModalItem } from '@/components/sheet/report-modal-item'
import { Sheet, type SheetMethods } from '@/components/sheet/sheet'
import { strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'
import { useReportModal } from './use-report-modal'

interface ReportModalProps {
  userId: string
  userName?: string
  bottomSheetRef: Ref<SheetMethods>
  reportedContent: string
  dismissModal: () => void
  openReportModal: () => void
  leave?: () => void
  /** Whether the third option copies the link to the profile. If not, the third option deletes the chat. */
  copyProfileURLEnable?: boolean
  onCopyProfileURL?: () => void
}

/** A sheet to report or block a person. A third option copies the link to the profile, or deletes the chat. */
export const ReportModal = ({
  userName,
  bottomSheetRef,
  copyProfileURLEnable = false,
  onCopyProfileURL,
  ...report
}: ReportModalProps) => {
  const { onReportPress, onBlockPress, onDeleteChatPress } = useReportModal(report)
  const blockTitle = userName ? `${strings.block} ${userName}` : strings['report-action-sheet-block-button-title']

  return (
    <Sheet ref={bottomSheetRef} label={strings['report-action-sheet-report-button-title']} style={sheet}>
      <ReportModalItem warning title={strings['report-action-sheet-report-button-title']} onPress={onReportPress} />
      <ReportModalItem warning title={blockTitle} onPress={onBlockPress} />
      {copyProfileURLEnable && onCopyProfileURL ? (
        <ReportModalItem title={strings['report-action-sheet-cupy-URL-button-title']} onPress={onCopyProfileURL} />
      ) : (
        <ReportModalItem title={strings['report-action-sheet-delete-button-title']} onPress={onDeleteChatPress} />
      )}
    </Sheet>
  )
}

const sheet = { minHeight: scaleSize(205) }
