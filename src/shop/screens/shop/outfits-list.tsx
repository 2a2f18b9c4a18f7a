import { FlatList, StyleSheet } from 'react-native'
import { useSkins } from '@/hooks'
import { type Outfit, OutfitItemCard } from '../../components/outfit-item-card'
import { purchaseSkin } from './buy'
import { OutfitsCarousel } from './outfits-carousel'
import { shopListStyles } from './shop-list-styles'

/** The skins for the user's totem, in a carousel and in a grid. */
export const OutfitsList = () => {
  const skins = useSkins()

  return (
    <FlatList
      data={skins}
      numColumns={3}
      keyExtractor={({ id }) => id}
      renderItem={renderSkin}
      ListHeaderComponent={<OutfitsCarousel key={skins.length} outfits={skins} />}
      initialNumToRender={3}
      showsVerticalScrollIndicator={false}
      columnWrapperStyle={styles.row}
      contentContainerStyle={shopListStyles.list}
    />
  )
}

const renderSkin = ({ item }: { item: Outfit }) => <OutfitItemCard outfit={item} onPress={purchaseSkin} />

const styles = StyleSheet.create({ row: { justifyContent: 'center' } })
