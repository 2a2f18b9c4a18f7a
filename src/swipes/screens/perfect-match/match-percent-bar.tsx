import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { getPerfectMatchData } from '@/models/people/user-event'
import { brandFontFamilyBold, palette, scaleSize } from '@/resources/theme'
import type { usePerfectMatch } from './use-perfect-match'

/**
 * Shows how well the user and the other person match, in percent. Also shows whether they match as friends or as
 * lovers.
 */
export const MatchPercentBar = ({ match, isLoading }: ReturnType<typeof usePerfectMatch>) => {
  const { percent = 0, type = '' } = (match && getPerfectMatchData(match)) ?? {}

  return (
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${percent}%` }]} />
      <Text style={styles.label}>{!isLoading && `${percent}% ${type.toUpperCase()}`}</Text>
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
