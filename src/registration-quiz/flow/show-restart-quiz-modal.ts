import { showScreenAsPopup } from '@/navigation/popups/show-screen-as-popup'
import { RegistrationQuizRoutes } from '@/navigation/routes'

/** The restart sheet, for the popup queue. */
export const showRestartQuizModal = () => () => showScreenAsPopup(RegistrationQuizRoutes.RestartQuizModal)
