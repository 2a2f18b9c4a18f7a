import type { StackNavigationOptions } from '@react-navigation/stack'
import { StyleSheet, View } from 'react-native'
import { strings } from '@/resources/strings'
import { palette } from '@/resources/theme'
import { ContactsHeaderGradient } from './components/contacts-header-gradient'
import { ContactsScreenHeader } from './components/contacts-screen-header'

/** The three screens share one header, which stands still while they move. */
export const contactsScreenOptions: StackNavigationOptions = {
  header: () => <ContactsScreenHeader />,
  headerMode: 'float',
  cardStyle: { backgroundColor: palette.athensGray, flex: 1 },
}

const aboveTabs: StackNavigationOptions = {
  cardStyle: contactsScreenOptions.cardStyle,
  headerBackground: () => (
    <View style={styles.ground}>
      <ContactsHeaderGradient />
    </View>
  ),
}

/** Opened from elsewhere, by a notice for example, the lists lie above the tabs, and "back" leads to where one was. */
export const likesScreenOptions: StackNavigationOptions = { ...aboveTabs, title: strings.likes }
export const matchesScreenOptions: StackNavigationOptions = { ...aboveTabs, title: strings.matches }

const styles = StyleSheet.create({ ground: { backgroundColor: palette.athensGray, flex: 1 } })
