import { type ColorValue, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { colors, palette, screenColors } from '@/resources/theme'
import { Section } from './section'

const Swatch = ({ name, color }: { name: string; color: ColorValue }) => (
  <View style={styles.swatch}>
    <View style={[styles.color, { backgroundColor: color }]} />
    <Text style={styles.name} numberOfLines={1}>
      {name}
    </Text>
  </View>
)

const swatches = (table: Record<string, string>) =>
  Object.entries(table).map(([name, color]) => <Swatch key={name} name={name} color={color} />)

export const PalettePage = () => (
  <>
    <Section title="By meaning">{swatches(colors)}</Section>
    <Section title="Palette">{swatches(palette)}</Section>
    <Section title="Of single screens">{swatches(screenColors)}</Section>
  </>
)

const styles = StyleSheet.create({
  swatch: { gap: 4, width: 83 },
  color: { borderColor: colors.separator, borderRadius: 15, borderWidth: 1, height: 44 },
  name: { color: colors.secondaryText, fontSize: 10 },
})
