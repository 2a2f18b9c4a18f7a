import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { getInterestColor } from '@/core/utilities/user-colors'
import { brandFontFamilySemibold, colors, scaleSize } from '@/resources/theme'
import { overlayTop } from '../card-layout'

interface InterestItemProps {
  interest: string
  /** Its place on the card. */
  index: number
  userId: string
}

export const InterestItem = ({ interest, index, userId }: InterestItemProps) => (
  <View style={[styles.chip, { backgroundColor: getInterestColor(userId, index) ?? colors.brandGround }]}>
    <Text numberOfLines={1} style={styles.text}>
      {interest}
    </Text>
  </View>
)

const SHOWN = 3

interface InterestsProps {
  interests?: readonly string[]
  userId: string
}

/** The first things that somebody likes, at the top of their card. */
export const Interests = ({ interests = [], userId }: InterestsProps) => (
  <View style={styles.column}>
    {interests.slice(0, SHOWN).map((interest, index) => (
      <InterestItem key={String(index)} interest={interest} index={index} userId={userId} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  column: {
    alignItems: 'flex-start',
    left: scaleSize(17),
    pointerEvents: 'none',
    position: 'absolute',
    right: scaleSize(80), // the level button stands there
    top: overlayTop,
  },
  chip: {
    borderRadius: scaleSize(9),
    marginTop: scaleSize(5),
    maxWidth: '100%',
    paddingHorizontal: scaleSize(10),
    paddingVertical: scaleSize(6),
  },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilySemibold,
    fontSize: scaleSize(16),
    lineHeight: scaleSize(18),
  },
})
