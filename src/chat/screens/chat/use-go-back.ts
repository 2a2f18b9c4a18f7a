import { isNavigationAllowed } from '@/navigation/navigation-block'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'

/** Leads to where the chat was opened from. Whoever came by a link finds the list of chats. */
export const useGoBack = () => {
  const { screen } = useParams<'Chat'>()
  return () => (screen || !isNavigationAllowed() ? Navigator.pop() : Navigator.navigate(ContactRoutes.Contacts))
}
