import type { StackNavigationOptions } from '@react-navigation/stack'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import type { ScreenOptionsProps } from '@/navigation/route-params'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { strings } from '@/resources/strings'
import { colors } from '@/resources/theme'
import { CoinsAndLeavesCounter } from './components/coins-and-leaves-counter'

/**
 * The options of the wallet screen. Its header shows the balances. The back button says "store" if the user came from
 * the shop or a purchase dialog.
 */
export const walletScreenOptions = ({ route }: ScreenOptionsProps<'Coins'>): StackNavigationOptions => ({
  headerLeft: ({ onPress }) => (
    <View style={styles.back}>
      <HeaderBackButton onPress={onPress} />
      {route.params?.fromStore && <Text style={styles.store}>{strings.store}</Text>}
    </View>
  ),
  headerRight: () => <CoinsAndLeavesCounter disabled />,
})

const styles = StyleSheet.create({
  back: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  store: { color: colors.headerTitle, fontSize: 17 },
})
