import { platformName } from '@/platform/platform-name'
import { nestedRoutes } from '../navigator-tree'
import { AppRoutes, type ContactRoutes } from '../routes'
import { ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<ContactRoutes> = {}

const screenOptions = platformName() === 'ios' ? undefined : { animation: 'none' as const }

export const ContactsStack = () => (
  <ScreenStack routes={nestedRoutes[AppRoutes.ContactsTab]} screens={screens} screenOptions={screenOptions} />
)
