import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors, scaleSize, textShadowStyle } from '@/resources/theme'

interface PerfectMatchTimerProps {
  timeLeftFormatted: string
  color: string
}

/** Shows how much time is left for the first message to the perfect match. */
export const PerfectMatchTimer = memo(({ timeLeftFormatted, color }: PerfectMatchTimerProps) => (
  <View role="timer" style={[styles.pill, { backgroundColor: color }]}>
    <Text style={styles.time}>{timeLeftFormatted}</Text>
  </View>
))

const styles = StyleSheet.create({
  pill: { borderRadius: scaleSize(14), marginLeft: 'auto', paddingHorizontal: scaleSize(10) },
  time: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(14),
    fontVariant: ['tabular-nums'],
    lineHeight: scaleSize(22),
    ...textShadowStyle(3), // keeps the text readable on a light background
    textTransform: 'uppercase',
  },
})
