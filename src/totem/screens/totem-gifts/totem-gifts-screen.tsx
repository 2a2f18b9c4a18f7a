import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { TabTitle } from '@/core/enums'
import { goToShop, Navigator } from '@/navigation/navigator'
import { TotemRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { strings } from '@/resources/strings'
import {
  brandFontFamilyBold,
  colors,
  deviceWidth,
  scaleSize,
  scaleSizeByHeight,
  smallCapitalsStyle,
} from '@/resources/theme'
import { TotemNewsLayout } from '../../components/totem-news-layout'
import { getGiftPictures, nonTreatRewards } from './gift-pictures'
import { TotemGift } from './totem-gift'

const goToPowers = () => {
  context.shop.actions.setActiveTab(TabTitle.Powers)
  goToShop()
}
const goToTreats = () => Navigator.navigate(TotemRoutes.TotemCustomization, { activeTab: TabTitle.Treats })

/**
 * Shows the gifts that the totem has brought. If they contain boosts, invites or superlikes, the button opens the shop.
 * Otherwise, it opens the user's treats.
 */
export const TotemGiftsScreen = () => {
  const { rewards = {} } = useParams<'TotemGifts'>()
  const hasPowers = nonTreatRewards.some((power) => rewards[power])

  useEffect(() => context.currentUser.actions.markTotemGiftsShown(), [])

  return (
    <TotemNewsLayout buttonTitle={strings['Whats-there']} onPress={hasPowers ? goToPowers : goToTreats}>
      <View style={styles.gifts}>
        {getGiftPictures(rewards).map((gift) => (
          <TotemGift key={gift.slot} {...gift} />
        ))}
      </View>
      <Text role="heading" style={styles.title}>
        {strings['friends-gifts']}
      </Text>
      <Text style={styles.subtitle}>{strings['friends-gifts-subtitle']}</Text>
    </TotemNewsLayout>
  )
}

const styles = StyleSheet.create({
  gifts: {
    height: scaleSizeByHeight(320),
    marginTop: scaleSizeByHeight(30),
    pointerEvents: 'none',
    width: deviceWidth,
  },
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(38),
    lineHeight: scaleSize(44),
    marginTop: scaleSizeByHeight(24),
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  subtitle: {
    ...smallCapitalsStyle(24),
    color: colors.onColor,
    marginTop: scaleSizeByHeight(12),
    textAlign: 'center',
  },
})
