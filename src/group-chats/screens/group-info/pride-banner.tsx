import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import { Text } from '@/components/text/text'
import { useIsScreenFocused } from '@/hooks'
import { platformName } from '@/platform/device/platform-name'
import { whenIdle } from '@/platform/timing/when-idle'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, scaleSize, smallCapitalsStyle } from '@/resources/theme'

const width = scaleSize(395)
const REACH = 50

/** The text moves back and forth on Android, and in one direction on other platforms. */
const motion = () => {
  if (platformName() === 'ios') return withRepeat(withTiming(-width, { duration: 9000, easing: Easing.linear }), -1)
  const moveTo = (offset: number) => withTiming(offset, { duration: 7000 })
  return withRepeat(withSequence(moveTo(-REACH), moveTo(REACH)), -1, true)
}

/** A moving line of text above the members of the pride group. */
export const PrideBanner = () => {
  const isCalm = useReducedMotion()
  // Stops the animation while another screen covers the banner.
  const isStill = !useIsScreenFocused() || isCalm
  const offset = useSharedValue(0)
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }))

  useEffect(() => {
    if (isStill) return
    const cancelStart = whenIdle(() => {
      offset.value = 0 // the animation repeats from here
      offset.value = motion()
    })
    return () => {
      cancelStart()
      cancelAnimation(offset)
    }
  }, [isStill, offset])

  return (
    <View role="img" aria-label={strings['proud-to-pride-with-you'].trim()} style={styles.banner}>
      <Animated.View aria-hidden style={[styles.line, moving]}>
        {[-1, 0, 1].map((place) => (
          <Text key={place} style={styles.text}>
            {bannerText}
          </Text>
        ))}
      </Animated.View>
    </View>
  )
}

/** Has non-breaking spaces, because browsers remove normal spaces at the ends of a text. */
const bannerText = strings['proud-to-pride-with-you'].replaceAll(' ', '\u00A0')

const styles = StyleSheet.create({
  banner: { height: scaleSize(20), marginTop: scaleSize(14), overflow: 'hidden' },
  line: { flexDirection: 'row', left: -width, position: 'absolute', width: 3 * width },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    letterSpacing: 0.4, // makes the text fill its width, so that there is no gap between the repeated texts
    lineHeight: scaleSize(20),
    textAlign: 'center',
    width,
    ...smallCapitalsStyle(scaleSize(17)),
  },
})
