import { StyleSheet } from 'react-native'
import { Animation } from '@/components/animation/animation'
import { animations } from '@/resources/animations'
import { Section } from './section'
import { Tile } from './tile'

const { loaders, textStickers, pigeonStickers, ...single } = animations
const groups = { 'Single animations': single, Loaders: loaders, 'Text stickers': textStickers, Pigeon: pigeonStickers }

export const AnimationsPage = () =>
  Object.entries(groups).map(([title, documents]) => (
    <Section key={title} title={title}>
      {Object.entries(documents).map(([name, source]) => (
        <Tile key={name} name={name.replace('.json', '')}>
          <Animation source={source} autoPlay loop style={styles.animation} />
        </Tile>
      ))}
    </Section>
  ))

const styles = StyleSheet.create({ animation: { height: 83, width: 83 } })
