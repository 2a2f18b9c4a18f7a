import { StyleSheet } from 'react-native'
import { Animation } from '@/components/animation/animation'
import { animations } from '@/resources/animations'
import { DesignOverviewSection } from './design-overview-section'
import { DesignOverviewTile } from './design-overview-tile'

const { loaders, textStickers, pigeonStickers, ...single } = animations
const groups = { 'Single animations': single, Loaders: loaders, 'Text stickers': textStickers, Pigeon: pigeonStickers }

export const AnimationsPage = () =>
  Object.entries(groups).map(([title, documents]) => (
    <DesignOverviewSection key={title} title={title}>
      {Object.entries(documents).map(([name, source]) => (
        <DesignOverviewTile key={name} name={name.replace('.json', '')}>
          <Animation source={source} autoPlay loop style={styles.animation} />
        </DesignOverviewTile>
      ))}
    </DesignOverviewSection>
  ))

const styles = StyleSheet.create({ animation: { height: 83, width: 83 } })
