import { useState } from 'react'
import { Image, Pressable, StyleSheet } from 'react-native'
import Animated, { FadeIn, type SharedValue, useAnimatedReaction } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useFadeOut } from '@/hooks/screen/use-fade-out'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'

interface NewestButtonProps {
  /** The scroll distance from the newest message, in points. */
  distance: SharedValue<number>
  /** In points. Beyond this distance, the button is visible. */
  threshold: number
  onPress: () => void
}

/** The button that scrolls to the newest message. It lies over the lower end of the list. */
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
