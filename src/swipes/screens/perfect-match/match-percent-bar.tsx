import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { getPerfectMatchData } from '@/models/people/user-event'
import { brandFontFamilyBold, palette, scaleSize } from '@/resources/theme'
import type { usePerfectMatch } from './use-perfect-match'

/** How well the two fit, and as what. */
export const MatchPercentBar = ({ match, isAwaited }: ReturnType<typeof usePerfectMatch>) => {
  const { percent = 0, type = '' } = (match && getPerfectMatchData(match)) ?? {}

  return (
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${percent}%` }]} />
      <Text style={styles.label}>{!isAwaited && `${percent}% ${type.toUpperCase()}`}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  track: {
    backgroundColor: palette.white8,
    borderRadius: 2,
    height: scaleSize(18),
    justifyContent: 'center',
  },
  fill: { backgroundColor: palette.springGreen, borderRadius: 2, height: '100%', position: 'absolute' },
  label: {
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(12),
    lineHeight: 14,
    marginLeft: scaleSize(6),
  },
})
