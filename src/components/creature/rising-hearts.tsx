import { Image, StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { images } from '@/resources/images'
import { scaleSize } from '@/resources/theme'

/** Hearts that rise from a happy totem. Set `key={cheer.count}` to repeat the animation for each jump. */
export const RisingHearts = () => (
  <View style={styles.place}>
    {hearts.map((heart) => (
      <Animated.View key={heart.animationDelay} style={heart}>
        <Image source={images.pinkHeartIcon} style={styles.heart} />
      </Animated.View>
    ))}
  </View>
)

const rising = (x: number, size: number, animationDelay: number) =>
  ({
    animationName: {
      from: { opacity: 0, transform: [{ translateX: 0 }, { translateY: 0 }, { scale: 0 }] },
      '25%': { opacity: 1, transform: [{ translateX: scaleSize(x) }, { translateY: -scaleSize(30) }, { scale: size }] },
      to: {
        opacity: 0,
        transform: [{ translateX: scaleSize(x * 1.6) }, { translateY: -scaleSize(120) }, { scale: size }],
      },
    },
    animationDelay,
    animationDuration: 1000,
    animationFillMode: 'both',
    animationTimingFunction: 'ease-out',
    position: 'absolute',
  }) as const

const hearts = [rising(-46, 0.8, 60), rising(8, 1, 0), rising(52, 0.65, 120)]

const styles = StyleSheet.create({
  place: { alignItems: 'center', left: '50%', position: 'absolute', top: '30%', width: 0 },
  heart: { height: scaleSize(34), width: scaleSize(34) },
})
