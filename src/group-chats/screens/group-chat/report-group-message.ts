import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import type { GroupChatMessage } from '@/models/group-chats/group-message'
import { showActionSheet } from '@/platform/dialogs/action-sheet'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

/** As the back end knows them, in the order in which they are offered. */
const reasons = {
  Spam: strings['report-message-spam'],
  FakeProfiles: strings['report-message-fake'],
  Violence: strings['report-message-violence'],
  Pornography: strings['report-message-pornography'],
  Abuse: strings['report-message-abuse'],
}

const report = async ({ sender, text, references }: GroupChatMessage, reason: string) => {
  const outcome = await outcomeOf(context.groupChats.actions.reportMessage, {
    senderId: sender.externalId,
    reason,
    text,
    references,
  })
  if (outcome === 'failed') showAlert(strings.error, strings['default-error-message'])
  if (outcome === 'done') showAlert(strings['report-alert-success-title'], strings['report-alert-success-message'])
}

/** Asks what is wrong with somebody's message, and tells the back end. */
export const reportGroupMessage = (message: GroupChatMessage) =>
  showActionSheet(strings['report-message-title'], strings['report-message-subtitle'], [
    ...Object.entries(reasons).map(([reason, text]) => ({ text, onPress: () => void report(message, reason) })),
    { text: strings.cancel, style: 'cancel' },
  ])
