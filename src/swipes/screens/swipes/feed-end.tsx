import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { useNewStarsTimer, useStream } from '@/hooks'
import { tabBarBottomOffset } from '@/navigation/screen-options/tab-bar-styles'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import {
  brandFontFamily,
  brandFontFamilyBold,
  colors,
  scaleSize,
  scaleSizeByHeight,
  screenColors,
  smallCapitals,
} from '@/resources/theme'
import { BANNER_HEIGHT, NewStarsBanner } from './new-stars-banner'

/** Thanks whoever has seen everybody. */
export const FeedEnd = () => {
  const isAtEnd = useStream(context.swipes.selectors.isAtEnd$)
  const { name } = context.currentUser.store.currentUser.state.user
  const { bannerEnable } = useNewStarsTimer({ needTimeSubscription: false })

  useEffect(() => {
    if (!isAtEnd) return // it is drawn ahead
    Annals.trackEvent(AnnalsEvents.FeedEnd)
    context.swipes.actions.logNoMoreUsers()
  }, [isAtEnd])

  return (
    <View style={[styles.page, bannerEnable && styles.aboveBanner]}>
      <View>
        <Image source={images.pinkX} style={styles.upperX} />
        {name ? <Text style={[styles.text, styles.greeting]}>{name},</Text> : null}
        <Image source={images.appreciateIcon} style={styles.thanks} />
        <Text role="heading" style={[styles.text, styles.title]}>
          {strings['no-users-title-1']}
        </Text>
        <Text style={[styles.text, styles.shoutOut]}>{strings['no-users-text-1']}</Text>
      </View>
      <Text role="heading" style={[styles.text, styles.subtitle]}>
        {strings['no-users-title-2']}
      </Text>
      <Text style={[styles.text, styles.soon]}>{strings['no-users-text-2']}</Text>
      <View>
        <Image source={images.blueX} style={styles.blueX} />
        <Text style={[styles.text, styles.more]}>{strings['no-users-text-3']}</Text>
      </View>
      <Image source={images.whiteRing} style={styles.ring} />
      <Image source={images.pinkX} style={styles.lowerX} />
      <NewStarsBanner bottom={bannerBottom} />
    </View>
  )
}

const bannerBottom = tabBarBottomOffset + scaleSizeByHeight(10)

const styles = StyleSheet.create({
  page: {
    backgroundColor: screenColors.mineShaft,
    flex: 1,
    justifyContent: 'center',
    paddingBottom: tabBarBottomOffset,
    paddingHorizontal: scaleSize(40),
  },
  aboveBanner: { paddingBottom: bannerBottom + BANNER_HEIGHT },
  text: { color: colors.onColor, fontFamily: brandFontFamily },
  greeting: { fontFamily: brandFontFamilyBold, ...smallCapitals(28), lineHeight: 33 },
  title: { fontFamily: brandFontFamilyBold, ...smallCapitals(54), lineHeight: 46 },
  shoutOut: { ...smallCapitals(14), marginTop: 8 },
  subtitle: { fontFamily: brandFontFamilyBold, ...smallCapitals(28), marginTop: 32 },
  soon: { ...smallCapitals(16), lineHeight: 18, marginTop: 8 },
  more: { ...smallCapitals(16), lineHeight: 19, marginTop: 24, opacity: 0.6 },
  upperX: { height: 50, left: '60%', position: 'absolute', top: -60, width: 50 },
  thanks: { bottom: -20, height: 90, position: 'absolute', right: -20, width: 90 },
  blueX: { bottom: -24, height: 54, position: 'absolute', right: 50, width: 47 },
  ring: { bottom: tabBarBottomOffset + 10, height: 29, left: 20, position: 'absolute', width: 34 },
  lowerX: { bottom: tabBarBottomOffset + 10, height: 50, position: 'absolute', right: 20, width: 50 },
})
