import { ContactRoutes } from '@/navigation/routes'
import { createLazyScreen } from './create-lazy-screen'

const load = () => import('@/contacts/contacts-screens')

/** They stand in the tab of the chats; likes and matches also above all tabs. */
export const contactsScreens = {
  [ContactRoutes.Contacts]: { component: createLazyScreen(load, 'ContactsScreen') },
  [ContactRoutes.Likes]: { component: createLazyScreen(load, 'LikesScreen') },
  [ContactRoutes.Matches]: { component: createLazyScreen(load, 'MatchesScreen') },
}
