import { Image, type ImageSourcePropType, StyleSheet } from 'react-native'
import { images } from '@/resources/images'
import { DesignOverviewSection } from './design-overview-section'
import { DesignOverviewTile } from './design-overview-tile'

type Pictures = Record<string, ImageSourcePropType>

const isPicture = (entry: ImageSourcePropType | Pictures): entry is ImageSourcePropType =>
  typeof entry === 'number' || 'uri' in entry

const entries = Object.entries<ImageSourcePropType | Pictures>(images)
const singles = entries.flatMap(([name, entry]) => (isPicture(entry) ? [{ name, source: entry }] : []))
const groups = entries.flatMap(([title, entry]) => (isPicture(entry) ? [] : [{ title, pictures: entry }]))

const Picture = ({ name, source }: { name: string; source: ImageSourcePropType }) => (
  <DesignOverviewTile name={name}>
    <Image source={source} resizeMode="contain" style={styles.picture} />
  </DesignOverviewTile>
)

export const PicturesPage = () => (
  <>
    {groups.map(({ title, pictures }) => (
      <DesignOverviewSection key={title} title={title}>
        {Object.entries(pictures).map(([name, source]) => (
          <Picture key={name} name={name} source={source} />
        ))}
      </DesignOverviewSection>
    ))}
    <DesignOverviewSection title="Single pictures">
      {singles.map(({ name, source }) => (
        <Picture key={name} name={name} source={source} />
      ))}
    </DesignOverviewSection>
  </>
)

const styles = StyleSheet.create({ picture: { maxHeight: 66, maxWidth: 66 } })
