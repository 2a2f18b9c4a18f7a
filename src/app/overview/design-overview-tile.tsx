import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { colors } from '@/resources/theme'

/** An example of a design element, with its name below. */
export const DesignOverviewTile = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.tile}>
    <LinearGradient colors={[colors.background, colors.brandGround]} start={{ x: 0, y: 0 }} style={styles.ground}>
      {children}
    </LinearGradient>
    <Text style={styles.name} numberOfLines={1}>
      {name}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  tile: { gap: 4, width: 83 },
  ground: {
    alignItems: 'center',
    borderColor: colors.separator,
    borderRadius: 15,
    borderWidth: 1,
    height: 83,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  name: { color: colors.secondaryText, fontSize: 10 },
})
