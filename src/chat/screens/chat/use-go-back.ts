import { isNavigationAllowed } from '@/navigation/navigation-block'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'

/**
 * Returns a function that goes back to the screen from which the chat was opened. If this screen isn't known, for
 * example after a link, the function opens the list of chats, unless navigation is blocked.
 */
export const useGoBack = () => {
  const { screen } = useParams<'Chat'>()
  return () => (screen || !isNavigationAllowed() ? Navigator.pop() : Navigator.navigate(ContactRoutes.Contacts))
}
