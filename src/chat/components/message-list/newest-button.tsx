import { useState } from 'react'
import { Image, Pressable, StyleSheet } from 'react-native'
import Animated, { FadeIn, type SharedValue, useAnimatedReaction } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useFadeOut } from '@/hooks/screen/use-fade-out'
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
  const [isFar, setIsFar] = useState(false)
  const fadeOut = useFadeOut()
  useAnimatedReaction(
    () => distance.value > threshold,
    (isFarNow, wasFar) => {
      if (isFarNow !== wasFar) scheduleOnRN(setIsFar, isFarNow)
    },
    [threshold],
  )

  if (!isFar) return null
  return (
    <Animated.View entering={FadeIn} exiting={fadeOut} style={styles.place}>
      <Pressable role="button" aria-label={strings['newest-message']} onPress={onPress}>
        <Image source={images.scrollBottom} />
      </Pressable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: { bottom: scaleSize(12), position: 'absolute', right: scaleSize(12) },
})
