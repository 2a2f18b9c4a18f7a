import { offerToResendReport, submitReport } from '@/components/report/submit-report'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import type { GroupChatMessage } from '@/models/group-chats/group-message'
import { showActionSheet } from '@/platform/dialogs/action-sheet'
import { strings } from '@/resources/strings'

/** As the back end knows them, in the order in which they are offered. */
const reasons = {
  Spam: strings['report-message-spam'],
  FakeProfiles: strings['report-message-fake'],
  Violence: strings['report-message-violence'],
  Pornography: strings['report-message-pornography'],
  Abuse: strings['report-message-abuse'],
}

/** Abandoned is one that is on its way already. */
const receipts = { done: true, failed: false, abandoned: undefined }

const report = async ({ sender, text, references }: GroupChatMessage, reason: string) => {
  const payload = { senderId: sender.externalId, reason, text, references }
  const send = async () => receipts[await outcomeOf(context.groupChats.actions.reportMessage, payload)]
  if (!(await submitReport(send))) offerToResendReport(send)
}

/** Asks what is wrong with somebody's message, and tells the back end. */
export const reportGroupMessage = (message: GroupChatMessage) =>
  showActionSheet(strings['report-message-title'], strings['report-message-subtitle'], [
    ...Object.entries(reasons).map(([reason, text]) => ({ text, onPress: () => void report(message, reason) })),
    { text: strings.cancel, style: 'cancel' },
  ])
