import { Image, Pressable, StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import type { BadgeConfig } from '@/resources/catalogues/badges'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'
import { WearBadgeButton } from './wear-badge-button'

interface WornBadgesRowProps {
  /** The ids of the badges that the user wears, by position. */
  worn: readonly string[]
  catalogue: Readonly<Record<string, BadgeConfig>>
  /** The id of the badge whose "Take off" button is visible. */
  selected?: string
  onSelect: (badgeId: string) => void
  onTakeOff: (badgeId: string) => void
}

/** The badges that other people see around the user's photo. */
export const WornBadgesRow = ({ worn, catalogue, selected, onSelect, onTakeOff }: WornBadgesRowProps) => (
  <View style={styles.row}>
    {[0, 1, 2].map((place) => {
      const badgeId = worn[place]
      if (!badgeId) {
        return (
          <View key={place} style={styles.place}>
            <Image source={images.badgeEmpty} resizeMode="contain" style={styles.empty} />
          </View>
        )
      }
      const { name = strings.badges, imageUrl } = catalogue[badgeId] ?? {}
      return (
        <View key={badgeId} style={styles.place}>
          <Pressable role="button" aria-label={name} onPress={() => onSelect(badgeId)} style={styles.badge}>
            {imageUrl ? (
              <RetryingImage source={imageUrl} contentFit="contain" style={styles.picture} />
            ) : (
              <Image source={images.badgeEmpty} resizeMode="contain" style={styles.picture} />
            )}
          </Pressable>
          {selected === badgeId && (
            <View style={styles.action}>
              <WearBadgeButton isWorn isFull={false} name={name} onPress={() => onTakeOff(badgeId)} />
            </View>
          )}
        </View>
      )
    })}
  </View>
)

const size = scaleSize(96)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 20 },
  place: { alignItems: 'center', height: size + 44, width: size },
  badge: { height: size, width: size },
  picture: { height: '100%', width: '100%' },
  empty: { height: 0.8 * size, marginTop: 0.1 * size, width: 0.8 * size },
  action: { marginTop: 4 },
})
