import { Image, type ImageSourcePropType, type ImageStyle, StyleSheet, View } from 'react-native'
import { deviceHeight, deviceWidth } from '@/resources/theme'

/** On a low screen all of them are smaller, so that they stay clear of the texts. */
const scale = Math.min(1, deviceHeight / 812)

/** A picture and where it floats. */
export type Decoration = readonly [source: ImageSourcePropType, place: ImageStyle]

/** For the soft white lights: faint enough for white words on them. */
export const whiteGradientStyle: ImageStyle = { opacity: 0.3 }

/** Pictures that only please the eye. */
export const Decorations = ({ pictures }: { pictures: readonly Decoration[] }) => (
  <View aria-hidden pointerEvents="none" style={styles.ground}>
    {pictures.map(([source, place], index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they never change places, and one may float twice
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
