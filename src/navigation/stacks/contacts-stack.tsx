import { contactsScreenOptions } from '@/contacts/screen-options'
import { platformName } from '@/platform/device/platform-name'
import { nestedRoutes } from '../navigator-tree'
import { AppRoutes } from '../routes'
import { contactsScreens } from './contacts-screens'
import { ScreenStack } from './screen-stack'

const screenOptions = { ...contactsScreenOptions, ...(platformName() !== 'ios' && { animation: 'none' as const }) }

export const ContactsStack = () => (
  <ScreenStack routes={nestedRoutes[AppRoutes.ContactsTab]} screens={contactsScreens} screenOptions={screenOptions} />
)
