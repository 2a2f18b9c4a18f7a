import type { StackNavigationOptions } from '@react-navigation/stack'
import { palette } from '@/resources/theme'
import { ContactsScreenHeader } from './components/contacts-screen-header'

/** The three screens share one header, which stands still while they move. */
export const contactsScreenOptions: StackNavigationOptions = {
  header: () => <ContactsScreenHeader />,
  headerMode: 'float',
  cardStyle: { backgroundColor: palette.athensGray, flex: 1 },
}
