import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { TreatForSale } from '@/hooks'
import { scaleSize } from '@/resources/theme'
import { type Outfit, OutfitItemCard } from '../../components/outfit-item-card'
import { TreatItemCard } from '../../components/treat-item-card'
import { purchaseTreat } from './buy'
import type { CatalogueBlock } from './masonry'

export interface MasonryItemsProps {
  chunk: CatalogueBlock<Outfit, TreatForSale>
  /** Whether the large cards are at the right. */
  isOdd: boolean
  onOutfitPress: (outfit: Outfit) => void
}

const isTreat = (item: Outfit | TreatForSale): item is TreatForSale => 'benefits' in item

/** Returns a React key. The key contains the index, because a block may contain a treat more than once. */
const keyOf = (id: string, index: number) => `${id}_${index}`

export const MasonryItems = memo(({ chunk, isOdd, onOutfitPress }: MasonryItemsProps) => (
  <View style={[styles.block, isOdd && styles.odd]}>
    <View style={styles.big}>
      {chunk.big.map((item, index) =>
        isTreat(item) ? (
          <TreatItemCard key={keyOf(item.id, index)} isLarge treat={item} onPress={purchaseTreat} />
        ) : (
          <OutfitItemCard key={keyOf(item.id, index)} large outfit={item} onPress={onOutfitPress} />
        ),
      )}
    </View>
    <View style={styles.small}>
      {chunk.small.map((treat, index) => (
        <View key={keyOf(treat.id, index)} style={styles.smallCell}>
          <TreatItemCard treat={treat} onPress={purchaseTreat} />
        </View>
      ))}
    </View>
  </View>
))

export const masonryBlockHeight = scaleSize(620)

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    height: masonryBlockHeight,
    justifyContent: 'space-between',
    paddingHorizontal: scaleSize(17),
  },
  odd: { flexDirection: 'row-reverse' },
  big: { gap: scaleSize(10), marginHorizontal: -5 },
  /** Moves the small cards up, so that the first small card is aligned with the first large card. */
  small: { marginTop: -scaleSize(25), width: scaleSize(130) },
  smallCell: { height: scaleSize(209) },
})
