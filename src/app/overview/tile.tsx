import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { colors, palette } from '@/resources/theme'

/** On a ground that shows both white and dark pictures. */
export const Tile = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.tile}>
    <View style={styles.ground}>{children}</View>
    <Text style={styles.name} numberOfLines={1}>
      {name}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  tile: { gap: 4, width: 83 },
  ground: {
    alignItems: 'center',
    backgroundColor: palette.mauve,
    borderRadius: 15,
    height: 83,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  name: { color: colors.secondaryText, fontSize: 10 },
})
