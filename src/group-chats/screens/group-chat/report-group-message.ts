import { offerToResendReport, submitReport } from '@/components/report/submit-report'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import type { GroupChatMessage } from '@/models/group-chats/group-message'
import { showActionSheet } from '@/platform/dialogs/action-sheet'
import { strings } from '@/resources/strings'

/** The reasons to report a message, in the order in which they are shown. The keys are the server's names. */
const reasons = {
  Spam: strings['report-message-spam'],
  FakeProfiles: strings['report-message-fake'],
  Violence: strings['report-message-violence'],
  Pornography: strings['report-message-pornography'],
  Abuse: strings['report-message-abuse'],
}

/**
 * Whether the server has received the report, for each outcome of the request. Undefined if this isn't known, for
 * example because the same report is already being sent.
 */
const receipts = { done: true, failed: false, abandoned: undefined }

const report = async ({ sender, text, references }: GroupChatMessage, reason: string) => {
  const payload = { senderId: sender.externalId, reason, text, references }
  const send = async () => receipts[await outcomeOf(context.groupChats.actions.reportMessage, payload)]
  if (!(await submitReport(send))) offerToResendReport(send)
}

/** Asks for a reason, and reports the message to the server. */
export const reportGroupMessage = (message: GroupChatMessage) =>
  showActionSheet(strings['report-message-title'], strings['report-message-subtitle'], [
    ...Object.entries(reasons).map(([reason, text]) => ({ text, onPress: () => void report(message, reason) })),
    { text: strings.cancel, style: 'cancel' },
  ])
