import { contactsScreenOptions } from '@/contacts/screen-options'
import { platformName } from '@/platform/platform-name'
import { nestedRoutes } from '../navigator-tree'
import { AppRoutes, ContactRoutes } from '../routes'
import { lazyScreen } from './lazy-screen'
import { ScreenStack, type ScreenTable } from './screen-stack'

const load = () => import('@/contacts/contacts-screens')

const screens: ScreenTable<ContactRoutes> = {
  [ContactRoutes.Contacts]: { component: lazyScreen(load, 'ContactsScreen') },
  [ContactRoutes.Likes]: { component: lazyScreen(load, 'LikesScreen') },
  [ContactRoutes.Matches]: { component: lazyScreen(load, 'MatchesScreen') },
}

const screenOptions = { ...contactsScreenOptions, ...(platformName() !== 'ios' && { animation: 'none' as const }) }

export const ContactsStack = () => (
  <ScreenStack routes={nestedRoutes[AppRoutes.ContactsTab]} screens={screens} screenOptions={screenOptions} />
)
