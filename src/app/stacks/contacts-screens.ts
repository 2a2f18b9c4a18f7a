import { ContactRoutes } from '@/navigation/routes'
import { createLazyScreen } from './create-lazy-screen'

const load = () => import('@/contacts/contacts-screens')

/** The screens of the chats tab. The screens of likes and matches can also open above all tabs. */
export const contactsScreens = {
  [ContactRoutes.Contacts]: { component: createLazyScreen(load, 'ContactsScreen') },
  [ContactRoutes.Likes]: { component: createLazyScreen(load, 'LikesScreen') },
  [ContactRoutes.Matches]: { component: createLazyScreen(load, 'MatchesScreen') },
}
