import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { PopInAnimation } from '@/components/pop-in/pop-in-animation'
import { TREAT_FLIGHT_TIME } from '../layout'

interface SpringInImageProps {
  source: string
  name: string
  /** The scale of the picture after the animation. */
  animateToSize: number
  rotation: number
  style: StyleProp<ViewStyle>
}

/** A picture that pops up when it is first rendered. */
export const SpringInImage = ({ source, name, animateToSize, rotation, style }: SpringInImageProps) => (
  <PopInAnimation delay={TREAT_FLIGHT_TIME} style={style}>
    <RetryingImage
      source={source}
      accessibilityLabel={name}
      contentFit="contain"
      style={[styles.picture, { transform: [{ scale: animateToSize }, { rotate: `${rotation}deg` }] }]}
    />
  </PopInAnimation>
)

const styles = StyleSheet.create({ picture: { flex: 1 } })
