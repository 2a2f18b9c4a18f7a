import { showActionSheet } from '@/platform/dialogs/action-sheet'
import { strings } from '@/resources/strings'

/** Asks before signing out. */
export const useLogoutActionSheet = (onLogout: () => void) => ({
  showLogoutActionSheet: () =>
    showActionSheet(strings['account-action-log-out-question'], undefined, [
      { text: strings['account-action-log-out'], style: 'destructive', onPress: onLogout },
      { text: strings.cancel, style: 'cancel' },
    ]),
})
