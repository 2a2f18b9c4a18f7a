import { StyleSheet } from 'react-native'
import { getInterestColor } from '@/core/utilities/user-colors'
import { PlainView, SingleLineText } from '@/platform/views/plain-views'
import { brandFontFamilySemibold, colors, scaleSize } from '@/resources/theme'
import { cardContentTop } from '../card-layout'

interface InterestItemProps {
  interest: string
  /** The interest's position in the list. The colour of the interest depends on it. */
  index: number
  userId: string
}

export const InterestItem = ({ interest, index, userId }: InterestItemProps) => (
  <PlainView style={[styles.chip, { backgroundColor: getInterestColor(userId, index) ?? colors.brandGround }]}>
    <SingleLineText style={styles.text}>{interest}</SingleLineText>
  </PlainView>
)

const SHOWN = 3

interface InterestsProps {
  interests?: readonly string[]
  userId: string
}

export const CardInterests = ({ interests = [], userId }: InterestsProps) => (
  <PlainView style={styles.column}>
    {interests.slice(0, SHOWN).map((interest, index) => (
      <InterestItem key={String(index)} interest={interest} index={index} userId={userId} />
    ))}
  </PlainView>
)

const styles = StyleSheet.create({
  column: {
    alignItems: 'flex-start',
    left: scaleSize(17),
    pointerEvents: 'none',
    position: 'absolute',
    right: scaleSize(80), // leaves space for the level button
    top: cardContentTop,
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
