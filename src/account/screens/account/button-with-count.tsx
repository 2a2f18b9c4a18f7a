import { StyleSheet } from 'react-native'
import { SpringyPressable } from '@/components/springy/springy-pressable'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'

interface ButtonWithCountProps {
  title: string
  /** The number on the button. Undefined until it is known. */
  count?: number
  onPress: () => void
}

/** A button that shows how many badges the user has earned, or how many kinds of totems the user has met. */
export const ButtonWithCount = ({ title, count, onPress }: ButtonWithCountProps) => (
  <SpringyPressable
    role="button"
    aria-label={count === undefined ? title : `${title}, ${count}`}
    onPress={onPress}
    style={styles.place}
    contentStyle={styles.card}
  >
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.count}>{count}</Text>
  </SpringyPressable>
)

const styles = StyleSheet.create({
  place: { flex: 1 },
  card: {
    alignItems: 'center',
    backgroundColor: palette.black2,
    borderRadius: 20,
    flexDirection: 'row',
    height: scaleSize(64),
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  title: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 18 },
  count: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: scaleSize(34), opacity: 0.75 },
})
