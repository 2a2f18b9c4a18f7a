import { ContactRoutes } from '@/navigation/routes'
import { lazyScreen } from './lazy-screen'

const load = () => import('@/contacts/contacts-screens')

/** They stand in the tab of the chats; likes and matches also above all tabs. */
export const contactsScreens = {
  [ContactRoutes.Contacts]: { component: lazyScreen(load, 'ContactsScreen') },
  [ContactRoutes.Likes]: { component: lazyScreen(load, 'LikesScreen') },
  [ContactRoutes.Matches]: { component: lazyScreen(load, 'MatchesScreen') },
}
