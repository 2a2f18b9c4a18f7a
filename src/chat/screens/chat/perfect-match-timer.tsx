import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { Text } from '@/components/text/text'
import { usePerfectMatchTimer } from '@/hooks'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, brandFontFamilyHeavy, colors, scaleSize, smallCapitalsStyle } from '@/resources/theme'
import { headerHeightWithPadding } from '../../components/header-sizes'

interface PerfectMatchTimerProps {
  userId: string
  /** True until both people have written. */
  isWaiting: boolean
}

/** The time that is left to start the chat with a perfect match, which is a match with a time limit. */
export const PerfectMatchTimer = ({ userId, isWaiting }: PerfectMatchTimerProps) => {
  const { matchId, color, isExpired, timeLeftFormatted } = usePerfectMatchTimer({ isPerfectMatch: true })
  const fading = useAnimatedStyle(() => ({ opacity: withTiming(isWaiting ? 1 : 0) }), [isWaiting])

  return (
    <Animated.View style={[styles.strip, fading]}>
      {!isExpired && matchId === userId && (
        <View role="timer" style={styles.content}>
          <Text style={styles.title}>{strings['perfect-match']}</Text>
          <View style={styles.row}>
            <Text style={styles.expires}>{strings.expires}</Text>
            <View style={[styles.pill, { backgroundColor: color }]}>
              <Text style={styles.time}>{timeLeftFormatted}</Text>
            </View>
          </View>
        </View>
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  strip: {
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
    top: headerHeightWithPadding + scaleSize(15),
  },
  content: {
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: colors.background,
    borderRadius: 20,
    padding: scaleSize(10),
  },
  title: { fontFamily: brandFontFamilyHeavy, fontSize: scaleSize(20), lineHeight: scaleSize(24) },
  row: { alignItems: 'center', flexDirection: 'row', gap: scaleSize(8), justifyContent: 'center' },
  expires: { ...smallCapitalsStyle(scaleSize(14)), lineHeight: scaleSize(17) },
  pill: { borderRadius: scaleSize(12), paddingHorizontal: scaleSize(10), paddingVertical: scaleSize(3) },
  time: { fontFamily: brandFontFamilyBold, fontSize: scaleSize(14), lineHeight: scaleSize(17) },
})
