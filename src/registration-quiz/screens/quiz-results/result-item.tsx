import { Text as ScalingText, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyMedium, brandFontFamilySemibold, colors, palette, screenColors } from '@/resources/theme'

interface Characteristic {
  name: string
  percents: number
}

interface ResultItemProps {
  /** Two opposite traits of a totem. Their percentages add up to 100. */
  resultChunks: readonly Characteristic[]
  isPurple?: boolean
  small?: boolean
  /** Whether to show "??" instead of the percentages. */
  isHidden?: boolean
}

const none: Characteristic = { name: '', percents: 0 }

/** A bar between two opposite traits. The bar is filled from the side of the stronger trait. */
export const ResultItem = ({ resultChunks, isPurple = false, small = false, isHidden = false }: ResultItemProps) => {
  const [left = none, right = none] = resultChunks
  const fillColor = isPurple ? palette.teal : screenColors.electricYellow
  const fill =
    left.percents >= right.percents ? { left: 0, width: left.percents } : { left: left.percents, width: right.percents }
  // On an orange background, the text is dark, because white text isn't readable there. Small cards are always violet.
  const ink = { color: isPurple || small ? colors.onColor : colors.text }
  const valueStyle = [styles.value, ink, small && styles.smallText]
  const nameStyle = [styles.name, ink, small && styles.smallText]
  const largestScale = small ? 1.5 : 2 // limits how much the user's text size enlarges the text, so that long names fit

  return (
    <View style={[styles.card, isPurple && styles.dark, small && styles.smallCard]}>
      <View style={styles.line}>
        <Text style={valueStyle}>{isHidden ? '??' : left.percents}%</Text>
        <View style={[styles.track, small && styles.smallTrack]}>
          {!isHidden && (
            <View
              style={[styles.fill, { backgroundColor: fillColor, left: `${fill.left}%`, width: `${fill.width}%` }]}
            />
          )}
        </View>
        <Text style={valueStyle}>{isHidden ? '??' : right.percents}%</Text>
      </View>
      <View style={[styles.line, styles.names]}>
        <ScalingText
          maxFontSizeMultiplier={largestScale}
          style={[nameStyle, (isHidden || left.percents < right.percents) && styles.weaker]}
        >
          {left.name.toUpperCase()}
        </ScalingText>
        <ScalingText
          maxFontSizeMultiplier={largestScale}
          style={[nameStyle, styles.right, (isHidden || right.percents < left.percents) && styles.weaker]}
        >
          {right.name.toUpperCase()}
        </ScalingText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: screenColors.white08,
    borderRadius: 10,
    gap: 10,
    marginBottom: 15,
    paddingHorizontal: 20,
    paddingVertical: 18,
  },
  dark: { backgroundColor: palette.black2 },
  smallCard: { gap: 5, marginBottom: 10, paddingHorizontal: 12, paddingVertical: 10 },
  line: { alignItems: 'center', flexDirection: 'row' },
  names: { columnGap: 10, flexWrap: 'wrap' },
  right: { marginLeft: 'auto' },
  value: { fontFamily: brandFontFamilySemibold, fontSize: 14, lineHeight: 16 },
  name: { fontFamily: brandFontFamilyMedium, fontSize: 14, lineHeight: 16 },
  weaker: { opacity: 0.75 }, // pale, but still readable on violet
  smallText: { fontSize: 11, lineHeight: 13 },
  track: {
    backgroundColor: palette.white2,
    borderRadius: 2,
    flex: 1,
    height: 10,
    marginHorizontal: 15,
    overflow: 'hidden',
  },
  smallTrack: { height: 7, marginHorizontal: 10 },
  fill: { borderRadius: 2, bottom: 0, position: 'absolute', top: 0 },
})
