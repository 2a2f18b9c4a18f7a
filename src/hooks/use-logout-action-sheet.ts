import { showAlert } from '@/platform/alert'
import { strings } from '@/resources/strings'

/** Asks before signing out. */
export const useLogoutActionSheet = (onLogout: () => void) => ({
  showLogoutActionSheet: () =>
    showAlert(strings['account-action-log-out-question'], '', [
      { text: strings.cancel, style: 'cancel' },
      { text: strings['account-action-log-out'], style: 'destructive', onPress: onLogout },
    ]),
})
