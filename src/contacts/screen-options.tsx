import type { StackNavigationOptions } from '@react-navigation/stack'
import { StyleSheet, View } from 'react-native'
import { strings } from '@/resources/strings'
import { palette } from '@/resources/theme'
import { ContactsScreenHeader } from './components/contacts-screen-header'
import { ListsGoOut } from './components/lists-go-out'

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
      <ListsGoOut />
    </View>
  ),
}

/** Opened from elsewhere, by a notice for example, the lists lie above the tabs, and "back" leads to where one was. */
export const likesOptions: StackNavigationOptions = { ...aboveTabs, title: strings.likes }
export const matchesOptions: StackNavigationOptions = { ...aboveTabs, title: strings.matches }

const styles = StyleSheet.create({ ground: { backgroundColor: palette.athensGray, flex: 1 } })
