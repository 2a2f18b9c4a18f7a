import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated'
import { SelfieExample } from '@/account/components/selfie-example'
import { images } from '@/resources/images'
import { colors, deviceWidth } from '@/resources/theme'

const GAP = 19
const width = (deviceWidth - 3 * GAP) / 2
const height = width * 1.48
const aside = (width + GAP) / 2

/** Shows the example photo for the selfie. After the user has taken a selfie, shows both side by side. */
export const SelfiePair = ({ selfie }: { selfie?: string }) => {
  const apart = useSharedValue(0)
  useEffect(() => {
    apart.value = withSpring(selfie ? 1 : 0)
  }, [apart, selfie])

  const toTheLeft = useAnimatedStyle(() => ({ transform: [{ translateX: -aside * apart.value }] }))
  const toTheRight = useAnimatedStyle(() => ({ transform: [{ translateX: aside * apart.value }] }))

  return (
    <View style={styles.pair}>
      {selfie ? (
        <Animated.View style={[styles.picture, styles.selfie, toTheRight]}>
          <Image source={{ uri: selfie }} resizeMode="contain" style={styles.size} />
        </Animated.View>
      ) : (
        <>
          <View style={styles.frame} />
          <Image source={images.perfectMatchStar} style={styles.star} />
          <Image source={images.perfectMatchHeart} style={styles.heart} />
        </>
      )}
      <Animated.View style={[styles.picture, toTheLeft]}>
        <SelfieExample width={width} height={height} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  pair: { alignSelf: 'center', height, width },
  picture: { backgroundColor: colors.surface, borderRadius: 20, overflow: 'hidden' },
  selfie: { position: 'absolute' },
  size: { height, width },
  frame: {
    ...StyleSheet.absoluteFill,
    borderColor: colors.link,
    borderRadius: 20,
    borderStyle: 'dashed',
    borderWidth: 2,
    transform: [{ rotate: '7deg' }],
  },
  star: { height: 57, left: -50, position: 'absolute', top: 18, width: 58 },
  heart: { bottom: 10, height: 60, position: 'absolute', right: -58, width: 63 },
})
