import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Animation } from '@/components/animation/animation'
import { animations } from '@/resources/animations'
import { scaleSize } from '@/resources/theme'

interface WhileLoadingProps {
  isLoading: boolean
  children: ReactNode
}

/** Makes a card paler while the 3D view loads its item. The user can press the card meanwhile. */
export const FadeWhileLoading = ({ isLoading, children }: WhileLoadingProps) => (
  <View aria-busy={isLoading}>
    <View style={isLoading && styles.faint}>{children}</View>
    {isLoading && (
      <View style={styles.mark}>
        <Animation source={animations.loaders['gray-circle.json']} autoPlay loop style={styles.circle} />
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  faint: { opacity: 0.2 },
  mark: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  circle: { height: scaleSize(50), width: scaleSize(50) },
})
