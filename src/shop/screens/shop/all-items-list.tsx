import { useMemo } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { CategoryTitle } from '@/components/category-title/category-title'
import { PurchaseType, TabTitle } from '@/core/enums'
import { type TreatForSale, useShopConsumables } from '@/hooks'
import { palette, scaleSize } from '@/resources/theme'
import { itemFullHeight } from '../../components/gift-item-card/gift-layout'
import type { Outfit } from '../../components/outfit-item-card'
import { PowerCard } from '../../components/power-card'
import { type PurchasablePower, purchasablePowerTypes } from '../../components/powers'
import { purchaseItemCardHeight } from '../../components/purchase-item-card'
import { GiftsList } from './gifts-list'
import { type CatalogueBlock, getChunkedData } from './masonry'
import { MasonryItems, type MasonryItemsProps, masonryBlockHeight } from './masonry-items'
import { shopListStyles } from './shop-list-styles'
import { useOutfitsOnSale } from './use-outfits-on-sale'

type Row = { power: PurchasablePower; isLast?: boolean } | MasonryItemsProps

/**
 * Returns the rows of the list: blocks of outfits and treats, and cards for boosts, superlikes and invites between or
 * below them.
 */
const rowsOf = (chunks: CatalogueBlock<Outfit, TreatForSale>[], onOutfitPress: (outfit: Outfit) => void): Row[] => [
  ...chunks.flatMap((chunk, index): Row[] => {
    const block = { chunk, isOdd: index % 2 === 1, onOutfitPress }
    const isEnd = index >= purchasablePowerTypes.length && index === chunks.length - 1
    return isEnd ? [block] : [block, { power: purchasablePowerTypes[index] ?? PurchaseType.Boost }]
  }),
  ...purchasablePowerTypes.slice(chunks.length).map((power) => ({ power, isLast: true })),
]

/** The shop's first tab, with gifts, outfits, treats, boosts, superlikes and invites. */
export const AllItemsList = () => {
  const { outfits, purchaseOutfit } = useOutfitsOnSale()
  const treats = useShopConsumables()
  const rows = useMemo(
    () => rowsOf(getChunkedData<Outfit, TreatForSale>(outfits, Object.values(treats).flat()), purchaseOutfit),
    [outfits, treats, purchaseOutfit],
  )

  return (
    <FlatList
      data={rows}
      keyExtractor={(_, index) => `${index}`}
      renderItem={renderRow}
      getItemLayout={placeOf}
      ListHeaderComponent={Header}
      initialNumToRender={3}
      maxToRenderPerBatch={1}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={shopListStyles.list}
    />
  )
}

const margin = scaleSize(3)
const lastMargin = scaleSize(45)
const titleOverlap = scaleSize(30)
const headerHeight = itemFullHeight + scaleSize(63) - titleOverlap

const heightOf = (row: Row) =>
  'power' in row ? purchaseItemCardHeight + (row.isLast ? lastMargin : margin) : masonryBlockHeight

/** Returns the position and height of a row, so that the list doesn't have to measure it. */
const placeOf = (rows: ArrayLike<Row> | null | undefined, index: number) => {
  const heights = Array.from(rows ?? [], heightOf)
  const offset = heights.slice(0, index).reduce((sum, height) => sum + height, headerHeight)
  return { index, length: heights[index] ?? 0, offset }
}

const renderRow = ({ item }: { item: Row }) =>
  'power' in item ? (
    <PowerCard type={item.power} style={[styles.power, item.isLast && styles.last]} />
  ) : (
    <MasonryItems {...item} />
  )

const Header = () => (
  <>
    <GiftsList />
    <CategoryTitle title={TabTitle.All} color={palette.red} containerStyle={styles.title} />
  </>
)

const styles = StyleSheet.create({
  title: { marginBottom: -titleOverlap, marginLeft: scaleSize(15) },
  power: { alignSelf: 'center', marginBottom: margin, width: scaleSize(341) },
  last: { marginBottom: lastMargin },
})
