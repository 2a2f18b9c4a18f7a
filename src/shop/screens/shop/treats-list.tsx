import { FlatList, ScrollView, StyleSheet, View } from 'react-native'
import { CategoryColor } from '@/components/category-title/category-color'
import { CategoryTitle } from '@/components/category-title/category-title'
import type { TreatCategory } from '@/core/enums'
import { type TreatForSale, useShopConsumables } from '@/hooks'
import { scaleSize } from '@/resources/theme'
import { TreatItemCard } from '../../components/treat-item-card'
import { purchaseTreat } from './buy'
import { shopListStyles } from './shop-list-styles'

const categoriesOf = (treats: ReturnType<typeof useShopConsumables>) =>
  Object.entries(treats) as [TreatCategory, TreatForSale[]][]

/** Shows a row of treats for each need of the totem, such as food. */
export const TreatsList = () => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={shopListStyles.list}>
    {categoriesOf(useShopConsumables()).map(([category, treats]) => (
      <View key={category} style={styles.category}>
        <CategoryTitle title={category} color={CategoryColor[category]} containerStyle={styles.title} />
        <FlatList
          horizontal
          showsHorizontalScrollIndicator={false}
          data={treats}
          keyExtractor={({ id }) => id}
          renderItem={renderTreat}
          getItemLayout={placeOf}
          initialNumToRender={4}
          contentContainerStyle={styles.row}
          style={styles.treats}
        />
      </View>
    ))}
  </ScrollView>
)

const length = scaleSize(130) + scaleSize(13)
const placeOf = (_: unknown, index: number) => ({ index, length, offset: scaleSize(15) + length * index })

const renderTreat = ({ item }: { item: TreatForSale }) => <TreatItemCard treat={item} onPress={purchaseTreat} />

/** In points. The space for the shadows below the cards, which the list would cut off otherwise. */
const shadow = 20

const styles = StyleSheet.create({
  category: { height: scaleSize(242) },
  title: { left: scaleSize(15), position: 'absolute', top: -scaleSize(8) },
  treats: { bottom: -shadow, height: scaleSize(235) + shadow, left: 0, position: 'absolute', right: 0 },
  row: { alignItems: 'flex-end', paddingBottom: shadow, paddingLeft: scaleSize(15) },
})
