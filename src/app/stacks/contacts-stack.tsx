import { contactsScreenOptions } from '@/contacts/screen-options'
import { nestedRoutes } from '@/navigation/navigator-tree'
import { AppRoutes } from '@/navigation/routes'
import { platformName } from '@/platform/device/platform-name'
import { contactsScreens } from './contacts-screens'
import { ScreenStack } from './screen-stack'

const screenOptions = { ...contactsScreenOptions, ...(platformName() !== 'ios' && { animation: 'none' as const }) }

export const ContactsStack = () => (
  <ScreenStack routes={nestedRoutes[AppRoutes.ContactsTab]} screens={contactsScreens} screenOptions={screenOptions} />
)
