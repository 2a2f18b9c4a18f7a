import { StyleSheet, View } from 'react-native'
import { Sticker } from '../stickers/sticker'
import { itemSize } from './gif-panel-sizes'

/** Spinners that are visible while the list of GIFs or stickers is being fetched. */
export const GifPanelPlaceholder = () => (
  <View aria-hidden style={styles.items}>
    {[0, 1, 2, 3, 4, 5].map((place) => (
      <Sticker key={place} source={undefined} reportDamage={() => {}} style={styles.item} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  items: { flexDirection: 'row', flexWrap: 'wrap', width: '100%' },
  item: { height: itemSize, width: itemSize },
})
