import { Image, Pressable, StyleSheet } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'

interface NewestButtonProps {
  /** How far the reader is from the newest message. */
  distance: SharedValue<number>
  /** From where on it shows. */
  threshold: number
  onPress: () => void
}

/** Leads back to the newest message. Lies over the list's lower end. */
export const NewestButton = ({ distance, threshold, onPress }: NewestButtonProps) => {
  const fading = useAnimatedStyle(() => {
    const isFar = distance.value > threshold
    return { opacity: withTiming(isFar ? 1 : 0), pointerEvents: isFar ? 'auto' : 'none' }
  }, [threshold])

  return (
    <Animated.View style={[styles.place, fading]}>
      <Pressable role="button" aria-label={strings['newest-message']} onPress={onPress}>
        <Image source={images.scrollBottom} />
      </Pressable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: { bottom: scaleSize(12), position: 'absolute', right: scaleSize(12) },
})
