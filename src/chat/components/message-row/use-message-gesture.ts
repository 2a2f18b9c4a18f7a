import { useEffect } from 'react'
import { useCompetingGestures, useLongPressGesture, usePanGesture, useTapGesture } from 'react-native-gesture-handler'
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { FAILED_MESSAGE_SHIFT, MAX_SWIPE_DISTANCE, REPLY_SWIPE_DISTANCE } from '../messages/sizes'
import { useDoubleTap } from './use-double-tap'

export interface MessageGestures {
  /** Whether the message is shifted to the left, to make space for the error mark. */
  isAside: boolean
  isEnabled: boolean
  onReply: () => void
  onHold?: () => void
  /** In ms. How long a press has to last until `onHold` is called. */
  holdTime: number
  onTap?: () => void
  /** Whether the message is dimmed while the user touches it. Only used if a tap opens something. */
  isDimmed: boolean
  onDoubleTap?: () => void
}

/** The gestures of a message on phones. Swipes run on the UI thread, so they are smooth while JavaScript is busy. */
export const useMessageGesture = (options: MessageGestures) => {
  const { isAside, isEnabled, onReply, onHold, holdTime, onTap, onDoubleTap, isDimmed } = options
  const rest = isAside ? FAILED_MESSAGE_SHIFT : 0
  const offset = useSharedValue(rest)
  const opacity = useSharedValue(1)
  useEffect(() => {
    if (offset.get() !== rest) offset.set(withTiming(rest))
  }, [offset, rest])

  const swipe = usePanGesture({
    enabled: isEnabled,
    activeOffsetX: -10,
    failOffsetY: [-15, 15],
    onBegin: () => {
      'worklet'
      if (isDimmed) opacity.value = withTiming(0.7)
    },
    onUpdate: ({ translationX }) => {
      'worklet'
      offset.value = Math.max(MAX_SWIPE_DISTANCE, Math.min(0, translationX))
    },
    onDeactivate: ({ translationX, canceled }) => {
      'worklet'
      offset.value = withTiming(0)
      if (translationX < REPLY_SWIPE_DISTANCE && !canceled) scheduleOnRN(onReply)
    },
    onFinalize: () => {
      'worklet'
      if (isDimmed) opacity.value = withTiming(1)
    },
  })
  const hold = useLongPressGesture({
    enabled: isEnabled && onHold !== undefined,
    minDuration: holdTime,
    maxDistance: 200,
    shouldCancelWhenOutside: false,
    runOnJS: true,
    onActivate: onHold,
  })
  const tap = useTapGesture({
    enabled: isEnabled && (onTap ?? onDoubleTap) !== undefined,
    maxDistance: 10,
    cancelsJSResponder: false, // lets the tap also reach links in the message
    runOnJS: true,
    onActivate: useDoubleTap({ onTap, onDoubleTap }),
  })

  return {
    gesture: useCompetingGestures(swipe, hold, tap),
    moving: useAnimatedStyle(() => ({ opacity: opacity.value, transform: [{ translateX: offset.value }] })),
  }
}
