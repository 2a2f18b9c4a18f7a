import { Image, StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { images } from '@/resources/images'
import { scaleSize } from '@/resources/theme'

/** Small pictures that appear around the perfect match card, one after another. */
export const MatchCardDecorations = () => {
  const isCalm = useReducedMotion()

  return decorations.map(({ image, size, ...place }, index) => (
    <Animated.View
      key={`${place.top}`}
      style={[
        styles.place,
        { height: scaleSize(size), width: scaleSize(size), ...place },
        !isCalm && { ...pop, animationDelay: 350 + index * 70 },
      ]}
    >
      <Image source={image} resizeMode="contain" style={styles.picture} />
    </Animated.View>
  ))
}

const decorations = [
  { image: images.perfectMatchStar, size: 52, left: -scaleSize(28), top: '4%' },
  { image: images.perfectMatchBall, size: 26, right: -scaleSize(20), top: '10%' },
  { image: images.perfectMatchSpiral, size: 54, right: -scaleSize(28), top: '22%' },
  { image: images.perfectMatchHeart, size: 54, left: -scaleSize(30), top: '42%' },
  { image: images.perfectMatchCube, size: 46, right: -scaleSize(24), top: '76%' },
  { image: images.perfectMatchBall, size: 34, left: -scaleSize(18), top: '83%' },
  { image: images.perfectMatchWand, size: 60, right: scaleSize(20), top: '95%' },
] as const

const pop = {
  animationDuration: 450,
  animationFillMode: 'both',
  animationName: { from: { transform: [{ scale: 0 }] }, to: { transform: [{ scale: 1 }] } },
  animationTimingFunction: 'ease-out',
} as const

const styles = StyleSheet.create({
  place: { pointerEvents: 'none', position: 'absolute' },
  picture: { height: '100%', width: '100%' },
})
