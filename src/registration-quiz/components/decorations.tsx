import { Image, type ImageSourcePropType, type ImageStyle, StyleSheet, View } from 'react-native'
import { deviceHeight, deviceWidth } from '@/resources/theme'

/** On short phones the decorations are smaller, so that they don't cover the texts. */
const scale = Math.min(1, deviceHeight / 812)

export type Decoration = readonly [source: ImageSourcePropType, place: ImageStyle]

/** For white gradients. White text in front of them stays readable, because they are almost transparent. */
export const whiteGradientStyle: ImageStyle = { opacity: 0.3 }

export const Decorations = ({ pictures }: { pictures: readonly Decoration[] }) => (
  <View aria-hidden pointerEvents="none" style={styles.ground}>
    {pictures.map(([source, place], index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes, so an index always belongs to the same picture
      <Image key={index} source={source} style={[styles.picture, place]} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  ground: {
    height: deviceHeight / scale,
    left: 0,
    overflow: 'hidden',
    position: 'absolute',
    top: 0,
    transform: [{ scale }],
    transformOrigin: 'top left',
    width: deviceWidth / scale,
  },
  picture: { position: 'absolute' },
})
