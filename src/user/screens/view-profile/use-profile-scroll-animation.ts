import { interpolate, useAnimatedScrollHandler, useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { scrollViewContainerPaddingTop, topContainerTranslateY, totemTranslateY } from './profile-layout'
import { useDragToScroll } from './use-drag-to-scroll'

const inputRange = [0, scrollViewContainerPaddingTop]
const opacityInputRange = [0, scrollViewContainerPaddingTop / 2]

/** Animates a profile. While the user scrolls, the upper part of the profile shrinks and moves up. */
export const useProfileScrollAnimation = () => {
  const scrollYOffset = useSharedValue(0)
  const drag = useDragToScroll(scrollYOffset)
  const onScroll = useAnimatedScrollHandler({
    onBeginDrag: drag.stop,
    onScroll: ({ contentOffset }) => {
      scrollYOffset.value = contentOffset.y
    },
  })

  const totem = useAnimatedStyle(() => ({
    transform: [
      { scale: interpolate(scrollYOffset.value, inputRange, [1, 0.8], 'clamp') },
      { translateY: interpolate(scrollYOffset.value, inputRange, [0, -totemTranslateY], 'clamp') },
    ],
  }))
  const topContainer = useAnimatedStyle(() => ({
    transform: [
      { scale: interpolate(scrollYOffset.value, inputRange, [1, 0.75], 'clamp') },
      { translateY: interpolate(scrollYOffset.value, inputRange, [0, -topContainerTranslateY], 'clamp') },
    ],
  }))
  const tabs = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(scrollYOffset.value, inputRange, [0, -scrollViewContainerPaddingTop], 'clamp') },
    ],
  }))
  const interests = useAnimatedStyle(() => {
    const opacity = interpolate(scrollYOffset.value, opacityInputRange, [1, 0], 'clamp')
    // While the interests are invisible, they ignore touches, because they are in front of the photos.
    return { opacity, pointerEvents: opacity > 0 ? 'auto' : 'none' }
  })

  return { content: drag.list, drags: drag.gestures, onScroll, totem, topContainer, tabs, interests }
}
