import { Image, StyleSheet } from 'react-native'
import { colors } from '@/resources/theme'
import { drawTotem } from '../../../artwork/creatures/draw-totem'
import { type SpeciesId, totemSpecies } from '../../../artwork/creatures/species'
import { DesignOverviewSection } from './design-overview-section'

const pictureOf = (id: SpeciesId) => `data:image/svg+xml,${encodeURIComponent(drawTotem({ species: id }))}`
const pictures = (Object.keys(totemSpecies) as SpeciesId[]).map((id) => ({ id, uri: pictureOf(id) }))

export const TotemsPage = () => (
  <DesignOverviewSection title="Species">
    {pictures.map(({ id, uri }) => (
      <Image key={id} source={{ uri }} accessibilityLabel={id} style={styles.totem} />
    ))}
  </DesignOverviewSection>
)

const styles = StyleSheet.create({
  totem: { backgroundColor: colors.brandGround, borderRadius: 15, height: 114, width: 114 },
})
