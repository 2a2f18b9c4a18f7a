import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { PersistentImage } from '@/components/photo/persistent-image'
import { PopIn } from '@/components/pop-in/pop-in'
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
export const SpringInImage = ({ source, name, animateToSize, rotation, style }: SpringInImageProps) => (
  <PopIn delay={FLIGHT} style={style}>
    <PersistentImage
      source={source}
      accessibilityLabel={name}
      contentFit="contain"
      style={[styles.picture, { transform: [{ scale: animateToSize }, { rotate: `${rotation}deg` }] }]}
    />
  </PopIn>
)

const styles = StyleSheet.create({ picture: { flex: 1 } })
