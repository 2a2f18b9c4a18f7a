import type { StackNavigationOptions } from '@react-navigation/stack'
import { StyleSheet, View } from 'react-native'
import { strings } from '@/resources/strings'
import { palette } from '@/resources/theme'
import { ContactsHeaderGradient } from './components/contacts-header-gradient'
import { ContactsScreenHeader } from './components/contacts-screen-header'

/** Chats, likes and matches share one header. The header doesn't move when the user switches between them. */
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

/**
 * The options of the likes and matches that open above the tabs. These screens cover the tab bar, and have a back
 * button.
 */
export const likesScreenOptions: StackNavigationOptions = { ...aboveTabs, title: strings.likes }
export const matchesScreenOptions: StackNavigationOptions = { ...aboveTabs, title: strings.matches }

const styles = StyleSheet.create({ ground: { backgroundColor: palette.athensGray, flex: 1 } })
