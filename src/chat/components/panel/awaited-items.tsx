import { StyleSheet, View } from 'react-native'
import { colors, palette } from '@/resources/theme'
import { itemSize } from './panel-sizes'

/** Stands for what the panel will offer. */
export const AwaitedItems = () => (
  <View aria-hidden style={styles.items}>
    {[0, 1, 2, 3, 4, 5].map((place) => (
      <View key={place} style={styles.item} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  items: { flexDirection: 'row', flexWrap: 'wrap', width: '100%' },
  item: {
    backgroundColor: palette.paperWhite,
    borderColor: colors.background,
    borderWidth: 0.5,
    height: itemSize,
    width: itemSize,
  },
})
