import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'
import { PersistentImage } from '@/components/photo/persistent-image'
import { FLIGHT } from '../layout'

interface SpringInImageProps {
  source: string
  name: string
  /** How large it gets. */
  animateToSize: number
  rotation: number
  style: StyleProp<ViewStyle>
}

/** A picture that pops up when it is first drawn. */
export const SpringInImage = ({ source, name, animateToSize, rotation, style }: SpringInImageProps) => {
  const at = (scale: number, rotate: number) => ({
    transform: [{ scale: scale * animateToSize }, { rotate: `${rotate}deg` }],
  })
  const springIn = {
    animationName: {
      from: at(0, rotation - 40),
      '45%': at(1.25, rotation + 8),
      '70%': at(0.92, rotation - 3),
      to: at(1, rotation),
    },
    animationDelay: FLIGHT,
    animationDuration: 600,
    animationFillMode: 'both',
  } as const

  return (
    <Animated.View style={[style, springIn]}>
      <PersistentImage source={source} accessibilityLabel={name} contentFit="contain" style={styles.fill} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
