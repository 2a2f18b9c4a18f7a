import { type ColorValue, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { colors, palette, screenColors } from '@/resources/theme'
import { DesignOverviewSection } from './design-overview-section'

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
    <DesignOverviewSection title="By meaning">{swatches(colors)}</DesignOverviewSection>
    <DesignOverviewSection title="Palette">{swatches(palette)}</DesignOverviewSection>
    <DesignOverviewSection title="Of single screens">{swatches(screenColors)}</DesignOverviewSection>
  </>
)

const styles = StyleSheet.create({
  swatch: { gap: 4, width: 83 },
  color: { borderColor: colors.separator, borderRadius: 15, borderWidth: 1, height: 44 },
  name: { color: colors.secondaryText, fontSize: 10 },
})
