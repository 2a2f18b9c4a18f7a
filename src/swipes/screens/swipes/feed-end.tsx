import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { SpaceFillingPicture } from '@/components/free-space/space-filling-picture'
import { getFittingFontSize } from '@/components/text/fitting-text'
import { Text } from '@/components/text/text'
import { CurrentUserTotemPicture } from '@/components/totem-picture/current-user-totem-picture'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { useStream } from '@/hooks'
import { tabBarBottomOffset } from '@/navigation/screen-options/tab-bar-styles'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import {
  brandFontFamily,
  brandFontFamilyBold,
  colors,
  deviceHeight,
  deviceWidth,
  paragraphStyle,
  scaleSize,
  scaleSizeByHeight,
  screenColors,
  smallCapitalsStyle,
  topInset,
} from '@/resources/theme'
import { NEW_STARS_BANNER_HEIGHT, NewStarsBanner } from './new-stars-banner'

/** The page after the last card. It says that there are no more people to see. */
export const FeedEnd = () => {
  const isAtEnd = useStream(context.swipes.selectors.isAtEnd$)
  const { name } = context.currentUser.store.currentUser.state.user

  useEffect(() => {
    if (!isAtEnd) return // waits until the user reaches the page, because the page is rendered earlier
    Annals.trackEvent(AnnalsEvents.FeedEnd)
    context.swipes.actions.logNoMoreUsers()
  }, [isAtEnd])

  return (
    <View style={styles.page}>
      <SpaceFillingPicture largest={scaleSize(240)}>
        {(size) => <CurrentUserTotemPicture size={size} />}
      </SpaceFillingPicture>
      <View>
        {name ? (
          <Text
            numberOfLines={1}
            style={[styles.text, styles.greeting, { fontSize: getFittingFontSize(name, NAME_SIZE, 0.8 * ROOM) }]}
          >
            {name},
          </Text>
        ) : null}
        {isLow ? (
          <View aria-hidden style={styles.besideTitle}>
            <CurrentUserTotemPicture size={92} />
          </View>
        ) : (
          <>
            <Image source={images.pinkX} style={styles.upperX} />
            <Image source={images.appreciateIcon} style={styles.thanks} />
          </>
        )}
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

/** Whether the screen is short. If so, a small totem is beside the title. */
const isLow = deviceHeight < 760
const sentences = isLow ? { fontSize: 15, lineHeight: 19 } : paragraphStyle

const MARGIN = scaleSize(30)
const ROOM = deviceWidth - 2 * MARGIN
const NAME_SIZE = 21

/** The distance from the bottom of the screen to the banner for today's suggested people. */
const bannerBottom = tabBarBottomOffset + 18

const styles = StyleSheet.create({
  page: {
    backgroundColor: screenColors.mineShaft,
    flex: 1,
    justifyContent: 'center',
    paddingBottom: bannerBottom + NEW_STARS_BANNER_HEIGHT,
    paddingHorizontal: MARGIN,
    paddingTop: topInset,
  },
  text: { color: colors.onColor, fontFamily: brandFontFamily },
  /** The margin separates the name from the totem above it. */
  greeting: { fontFamily: brandFontFamilyBold, lineHeight: 33, marginTop: 10, textTransform: 'uppercase' },
  title: { fontFamily: brandFontFamilyBold, ...smallCapitalsStyle(54), lineHeight: 46 },
  shoutOut: { ...sentences, marginTop: 4 },
  subtitle: { fontFamily: brandFontFamilyBold, ...smallCapitalsStyle(28), marginTop: scaleSizeByHeight(20) },
  soon: { ...sentences, marginTop: 4 },
  more: { ...sentences, marginTop: scaleSizeByHeight(16), opacity: 0.8 },
  upperX: { height: 50, right: 0, position: 'absolute', top: -60, width: 50 },
  besideTitle: { bottom: 26, position: 'absolute', right: -scaleSize(10) },
  thanks: { bottom: 20, height: 90, position: 'absolute', right: -12, width: 90 },
  blueX: { bottom: -24, height: 54, position: 'absolute', right: 50, width: 47 },
  ring: { bottom: tabBarBottomOffset + 10, height: 29, left: 20, position: 'absolute', width: 34 },
  lowerX: { bottom: tabBarBottomOffset + 10, height: 50, position: 'absolute', right: 20, width: 50 },
})
