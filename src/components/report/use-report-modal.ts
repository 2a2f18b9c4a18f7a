import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

interface ReportModalOptions {
  userId?: string
  /** The reported content, as a path on the server, such as `groupmessages/…`. */
  reportedContent?: string
  dismissModal?: () => void
  /** Opens the sheet again. Called by the back button in the report screen's header. */
  openReportModal?: () => void
  /** The text of the alert in which the user confirms the block. */
  blockMessage?: string
  /** Whether the user has to confirm before the chat is deleted. */
  deleteChatAlertEnable?: boolean
  /** Called to leave the current screen after blocking or deleting. By default, this goes one screen back. */
  leave?: () => void
}

/** Blocks a person, and removes the person from the feed. If the block fails, the person returns to the feed. */
const blockUser = async (userId: string) => {
  const { blockedUsers, swipes } = context
  const card = swipes.selectors.userById(userId)
  swipes.actions.removeSwipesUser({ userId })
  if ((await outcomeOf(blockedUsers.actions.blockUser, { userId })) === 'failed') {
    if (card) swipes.actions.returnSwipesUser(card)
    return showAlert(strings.error, strings['block-user-error'])
  }
  // A feed page that was requested before the block may contain the person. So this removes the person again, and
  // repeats a running request for the feed.
  swipes.actions.removeSwipesUser({ userId })
  if (swipes.selectors.isLoading) swipes.actions.fetchUsers({ reload: true })
}

const deleteChat = async (userId: string) => {
  const outcome = await outcomeOf(context.contacts.actions.deleteContact, { userId })
  if (outcome === 'failed') showAlert(strings.error, strings['delete-chat-error'])
}

const nothing = () => {}

/** Returns the handlers to report a person, to block a person, and to delete a chat. */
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
