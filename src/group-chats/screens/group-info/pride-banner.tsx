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

/** Without an end on iOS, to and fro on Android. */
const motion = () => {
  if (platformName() === 'ios') return withRepeat(withTiming(-width, { duration: 9000, easing: Easing.linear }), -1)
  const moveTo = (offset: number) => withTiming(offset, { duration: 7000 })
  return withRepeat(withSequence(moveTo(-REACH), moveTo(REACH)), -1, true)
}

/** A line of text that moves above the members of the pride group. */
export const PrideBanner = () => {
  const isCalm = useReducedMotion()
  const isStill = !useIsScreenFocused() || isCalm // a member's chat can cover the group for hours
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

const bannerText = strings['proud-to-pride-with-you'].replaceAll(' ', '\u00A0') // browsers leave out spaces at the ends

const styles = StyleSheet.create({
  banner: { height: scaleSize(20), marginTop: scaleSize(14), overflow: 'hidden' },
  line: { flexDirection: 'row', left: -width, position: 'absolute', width: 3 * width },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    letterSpacing: 0.4, // fills the width, so that no gap passes by
    lineHeight: scaleSize(20),
    textAlign: 'center',
    width,
    ...smallCapitalsStyle(scaleSize(17)),
  },
})
