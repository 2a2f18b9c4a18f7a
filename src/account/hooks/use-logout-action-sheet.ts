import { showActionSheet } from '@/platform/dialogs/action-sheet'
import { strings } from '@/resources/strings'

/** `showLogoutActionSheet` asks the user for confirmation. `onLogout` is called if the user confirms. */
export const useLogoutActionSheet = (onLogout: () => void) => ({
  showLogoutActionSheet: () =>
    showActionSheet(strings['account-action-log-out-question'], undefined, [
      { text: strings['account-action-log-out'], style: 'destructive', onPress: onLogout },
      { text: strings.cancel, style: 'cancel' },
    ]),
})
