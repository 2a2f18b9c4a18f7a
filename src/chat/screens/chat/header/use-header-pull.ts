import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { usePanGesture } from 'react-native-gesture-handler'
import { clamp, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useCloseOnBackButton } from '@/hooks'
import { suppressClick } from '@/platform/touch/suppress-click'
import { withTouchAction } from '@/platform/touch/with-touch-action'
import { headerHeightWithoutPadding, headerHeightWithPadding } from '../../../components/header-sizes'

/** The mass is small, so that the header hardly bounces. */
const spring = { damping: 15, mass: 0.6, stiffness: 150 }

/** Lets the user open a chat's header by pulling it down, and close it by pushing it up. */
export const useHeaderPull = (onOpened: () => void) => {
  const [isOpen, setIsOpen] = useState(false)
  const pulled = useSharedValue(0)
  const pulledBefore = useSharedValue(0)
  const furthest = useSharedValue(headerHeightWithPadding)

  const rest = (opens: boolean) => {
    setIsOpen(opens)
    if (opens) onOpened()
  }
  const pull = usePanGesture(
    withTouchAction('pan-x', {
      activeOffsetY: [-10, 10],
      onActivate: () => {
        'worklet'
        pulledBefore.value = pulled.value
        scheduleOnRN(suppressClick)
      },
      onUpdate: ({ translationY }) => {
        'worklet'
        pulled.value = clamp(pulledBefore.value + translationY, 0, furthest.value)
      },
      onDeactivate: ({ translationY }) => {
        'worklet'
        const opens = translationY > 0
        pulled.value = withSpring(opens ? furthest.value : 0, spring)
        scheduleOnRN(rest, opens)
      },
    }),
  )

  const close = () => {
    pulled.value = withSpring(0, spring)
    setIsOpen(false)
  }
  useCloseOnBackButton(isOpen, close)

  return {
    isOpen,
    pull,
    body: useAnimatedStyle(() => ({ height: headerHeightWithPadding + Math.max(0, pulled.value) })),
    measureContent: ({ nativeEvent }: LayoutChangeEvent) => {
      furthest.value = nativeEvent.layout.height - headerHeightWithoutPadding + 10
    },
    close,
  }
}
