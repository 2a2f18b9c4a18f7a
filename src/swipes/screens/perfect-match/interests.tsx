import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { capitalizeFirstLetter } from '@/core/utilities/texts'
import { getInterestColor } from '@/core/utilities/user-colors'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, brandFontFamilySemibold, colors, scaleSize, scaleSizeByHeight } from '@/resources/theme'

interface InterestsProps {
  interests: readonly string[]
  /** The other person's id. The colours of the interests depend on it. */
  attendeeId: string
}

/** The interests that the user and the other person have in common. */
export const Interests = ({ interests, attendeeId }: InterestsProps) => (
  <View style={styles.block}>
    <Text style={styles.heading}>{strings['mutual-interests']}</Text>
    <View style={styles.chips}>
      {interests.map((interest, place) => (
        <View key={interest} style={[styles.chip, { backgroundColor: getInterestColor(attendeeId, place) }]}>
          <Text style={styles.text}>{capitalizeFirstLetter(interest)}</Text>
        </View>
      ))}
    </View>
  </View>
)

const fontSize = scaleSizeByHeight(16)

const styles = StyleSheet.create({
  block: { alignItems: 'center', marginBottom: scaleSizeByHeight(14), minHeight: scaleSizeByHeight(50) },
  heading: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize, textTransform: 'uppercase' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginTop: scaleSizeByHeight(6) },
  chip: {
    borderRadius: scaleSize(9),
    margin: scaleSize(3),
    paddingHorizontal: scaleSize(10),
    paddingVertical: scaleSizeByHeight(4),
  },
  text: { color: colors.onColor, fontFamily: brandFontFamilySemibold, fontSize },
})
