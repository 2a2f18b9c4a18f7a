import { showScreenAsPopup } from '@/navigation/popups/show-screen-as-popup'
import { RegistrationQuizRoutes } from '@/navigation/routes'

/** Returns a popup, the dialog that restarts the quiz. Pass it to `PopupProvider.showPopup`. */
export const showRestartQuizModal = () => () => showScreenAsPopup(RegistrationQuizRoutes.RestartQuizModal)
