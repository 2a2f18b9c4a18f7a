import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import type { TotemConfig } from '@/models/totems/totems-config'
import { brandFontFamily, brandFontFamilySemibold, colors, palette, scaleSize, screenColors } from '@/resources/theme'

type Characteristic = TotemConfig['characteristics'][number]

interface CharacteristicsItemProps {
  /** Two opposite traits of a totem. */
  resultChunks: readonly Characteristic[]
  /** The index of the bar in the list of bars. It determines the bar's colour. */
  index: number
}

/** A bar between two opposite traits. The bar is filled from the side of the stronger trait. */
export const CharacteristicsItem = ({ resultChunks: [first, second], index }: CharacteristicsItemProps) => {
  if (!first || !second) return null
  const isFirst = first.percents >= second.percents
  const fill = {
    backgroundColor: lineColors[index % lineColors.length],
    left: `${isFirst ? 0 : first.percents}%`,
    width: `${isFirst ? first.percents : second.percents}%`,
  } as const

  return (
    <View style={styles.item}>
      <View style={styles.line}>
        <Text style={styles.text}>{`${first.percents}%`}</Text>
        <View style={styles.track}>
          <View style={[styles.fill, fill]} />
        </View>
        <Text style={styles.text}>{`${second.percents}%`}</Text>
      </View>
      <View style={[styles.line, styles.names]}>
        <Text style={[styles.text, styles.name, first.percents < second.percents && styles.weaker]}>{first.name}</Text>
        <Text style={[styles.text, styles.name, second.percents < first.percents && styles.weaker]}>{second.name}</Text>
      </View>
    </View>
  )
}

const lineColors = [
  screenColors.mint,
  screenColors.malibu,
  screenColors.laserLemon,
  screenColors.brilliantRose,
  screenColors.mango,
]

const styles = StyleSheet.create({
  item: { marginVertical: scaleSize(8) },
  line: { alignItems: 'center', flexDirection: 'row' },
  track: {
    backgroundColor: palette.white2,
    borderRadius: scaleSize(5),
    flex: 1,
    height: scaleSize(10),
    marginHorizontal: scaleSize(15),
    overflow: 'hidden',
  },
  fill: { borderRadius: scaleSize(5), height: '100%', position: 'absolute' },
  text: { color: colors.onColor, fontFamily: brandFontFamilySemibold, fontSize: scaleSize(14) },
  names: { justifyContent: 'space-between', marginTop: scaleSize(6) },
  name: { textTransform: 'uppercase' },
  weaker: { fontFamily: brandFontFamily },
})
