import { memo } from 'react'
import { Image, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { numberFormatter } from '@/core/utilities/numbers'
import { Navigator } from '@/navigation/navigator'
import { ShopRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'
import { useCoinsBalance, useLeavesBalance } from '../hooks/balances'

interface CoinsAndLeavesCounterProps {
  disabled?: boolean
  /** Whether the back button of the wallet screen says "store". True in the shop and in purchase dialogs. */
  storeScreen?: boolean
  coinsOnly?: boolean
  leavesOnly?: boolean
}

/** The user's balances of coins and leaves, the two currencies. A press opens the wallet screen. */
export const CoinsAndLeavesCounter = memo(
  ({ disabled = false, storeScreen = false, coinsOnly = false, leavesOnly = false }: CoinsAndLeavesCounterProps) => {
    const coins = useCoinsBalance()
    const leaves = useLeavesBalance()
    const openWallet = disabled ? undefined : () => Navigator.navigate(ShopRoutes.Coins, { fromStore: storeScreen })

    return (
      <View style={styles.counter}>
        <Pill name={strings.coins} icon={images.coinIcon} count={coins} isHidden={leavesOnly} onPress={openWallet} />
        <Pill
          name={strings.leaves}
          icon={images.leafIcon}
          count={leaves}
          isHidden={coinsOnly}
          onPress={openWallet}
          isGreen
        />
      </View>
    )
  },
)

/** The number of the user's coins. Shown beside a price that the user can't afford. */
export const CoinsCounter = () => <Pill name={strings.coins} icon={images.coinIcon} count={useCoinsBalance()} />

interface PillProps {
  name: string
  icon: ImageSourcePropType
  /** The user's balance. Undefined while it is unknown. */
  count?: number
  /** Whether the pill is invisible. Its space stays empty. */
  isHidden?: boolean
  isGreen?: boolean
  onPress?: () => void
}

const Pill = ({ name, icon, count, isHidden = false, isGreen, onPress }: PillProps) => (
  <Pressable
    role={onPress && 'button'}
    aria-label={`${count ?? ''} ${name}`.trim()}
    aria-hidden={isHidden}
    disabled={isHidden || !onPress}
    hitSlop={8}
    onPress={onPress}
    style={({ pressed }) => [
      styles.pill,
      isGreen && styles.green,
      isHidden && styles.hidden,
      pressed && styles.pressed,
    ]}
  >
    <View style={styles.disc}>
      <Image source={icon} resizeMode="contain" style={styles.icon} />
    </View>
    <Text style={[styles.count, isGreen && styles.dark]}>{count === undefined ? '–' : numberFormatter(count)}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  counter: { flexDirection: 'row', gap: scaleSize(8) },
  pill: {
    alignItems: 'center',
    backgroundColor: palette.dodgerBlue,
    borderRadius: scaleSize(15),
    flexDirection: 'row',
    height: scaleSize(30),
    minWidth: scaleSize(70),
    paddingHorizontal: scaleSize(3),
  },
  green: { backgroundColor: palette.lightGreen },
  hidden: { opacity: 0 },
  pressed: { opacity: 0.7 },
  disc: {
    alignItems: 'center',
    backgroundColor: palette.white,
    borderRadius: scaleSize(12),
    height: scaleSize(24),
    justifyContent: 'center',
    width: scaleSize(24),
  },
  icon: { height: scaleSize(19), width: scaleSize(19) },
  count: {
    color: colors.onColor,
    flexGrow: 1,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(16),
    paddingHorizontal: scaleSize(6),
    textAlign: 'center',
  },
  dark: { color: colors.text },
})
