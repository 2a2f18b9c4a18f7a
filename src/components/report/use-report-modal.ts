import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

interface ReportModalOptions {
  userId?: string
  /** Names to the back end what a report is about. */
  reportedContent?: string
  dismissModal?: () => void
  /** Shows the sheet again, for whoever comes back from the report. */
  openReportModal?: () => void
  /** What blocking leads to. */
  blockMessage?: string
  /** Whether a chat is deleted only after a question. */
  deleteChatAlertEnable?: boolean
  /** From the screen on which it was chosen; a step back unless told. */
  leave?: () => void
}

/** The card goes at once, and comes back after a refusal. */
const blockUser = async (userId: string) => {
  const { blockedUsers, swipes } = context
  const card = swipes.selectors.userById(userId)
  swipes.actions.removeSwipesUser({ userId })
  if ((await outcomeOf(blockedUsers.actions.blockUser, { userId })) === 'failed') {
    if (card) swipes.actions.returnSwipesUser(card)
    return showAlert(strings.error, strings['block-user-error'])
  }
  // A page that was asked for before may have brought them back, or be about to.
  swipes.actions.removeSwipesUser({ userId })
  if (swipes.selectors.isLoading) swipes.actions.fetchUsers({ reload: true })
}

const deleteChat = async (userId: string) => {
  const outcome = await outcomeOf(context.contacts.actions.deleteContact, { userId })
  if (outcome === 'failed') showAlert(strings.error, strings['delete-chat-error'])
}

const nothing = () => {}

/** What can be done about somebody: each leaves the screen on which it was chosen. */
export const useReportModal = ({
  userId = '',
  reportedContent,
  dismissModal = nothing,
  openReportModal = nothing,
  blockMessage = strings['block-user-alert-message'],
  deleteChatAlertEnable = true,
  leave = Navigator.pop,
}: ReportModalOptions) => {
  const leaveAfter = (act: (userId: string) => void) => () => {
    if (userId) act(userId)
    dismissModal()
    leave()
  }

  return {
    onBlockPress: () =>
      showAlert(strings['block-user-alert-title'], blockMessage, [
        { text: strings.block, style: 'destructive', onPress: leaveAfter(blockUser) },
        { text: strings.cancel, style: 'cancel' },
      ]),
    onReportPress: () => {
      dismissModal()
      Navigator.navigate(RootRoutes.Report, { userId, reportedContent, openReportModal })
    },
    onDeleteChatPress: () => {
      if (!deleteChatAlertEnable) return leaveAfter(deleteChat)()
      showAlert(strings['delete-user-alert-title'], strings['delete-user-alert-message'], [
        { text: strings.delete, style: 'destructive', onPress: leaveAfter(deleteChat) },
        { text: strings.cancel, style: 'cancel' },
      ])
    },
  }
}
