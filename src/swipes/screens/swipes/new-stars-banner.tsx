import { memo, useEffect } from 'react'
import { ImageBackground, Pressable, StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { useIsScreenFocused, useNewStarsTimer } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyHeavy, colors, deviceWidth, scaleSize, textShadowStyle } from '@/resources/theme'
import { positionBelowLevelButton } from '@/swipes/components/card-layout'

const goToNewStars = () => Navigator.navigate(RootRoutes.NewStars)

/** Tracks an analytics event each time the user sees the banner for today's suggested people. */
export const useTrackBannerViews = () => {
  const { bannerEnable } = useNewStarsTimer({ needTimeSubscription: false })
  const isSeen = useIsScreenFocused() && bannerEnable

  useEffect(() => {
    if (isSeen) Annals.trackEvent(AnnalsEvents.NewStarsBannerView)
  }, [isSeen])
}

/** Announces today's suggested people, called stars. It is hidden after the user has opened their screen. */
export const NewStarsBanner = memo(({ bottom }: { bottom?: number }) => {
  const { bannerEnable } = useNewStarsTimer({ needTimeSubscription: false })
  if (!bannerEnable) return null

  return (
    <Pressable
      role="button"
      aria-label={`${strings['here-is-your']} ${strings['five-start']}`}
      onPress={goToNewStars}
      style={({ pressed }) => [
        styles.place,
        bottom === undefined ? styles.corner : [styles.atEnd, { bottom }],
        pressed && styles.pressed,
      ]}
    >
      <ImageBackground source={images.newStarsBannerBackground} resizeMode="contain" style={styles.banner}>
        <Text style={[styles.text, styles.upper]}>{strings['here-is-your']}</Text>
        <Text style={[styles.text, styles.lower]}>{strings['five-start']}</Text>
      </ImageBackground>
    </Pressable>
  )
})

export const NEW_STARS_BANNER_HEIGHT = 52

const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 1 },
  /** The banner's position on a person's card. It is below the level button. */
  corner: { right: scaleSize(16), top: positionBelowLevelButton },
  /**
   * The banner's position on the end page. It is in points, because phones and browsers calculate percentages
   * differently.
   */
  atEnd: { right: 0.26 * deviceWidth },
  pressed: { opacity: 0.8 },
  banner: { alignItems: 'center', height: NEW_STARS_BANNER_HEIGHT, justifyContent: 'center', width: 128 },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilyHeavy,
    ...textShadowStyle(4),
  },
  upper: { fontSize: 12.5, lineHeight: 15 },
  lower: { fontSize: 25, lineHeight: 27 },
})
