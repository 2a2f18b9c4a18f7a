import { memo, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureDetector, usePanGesture, useTapGesture } from 'react-native-gesture-handler'
import Animated, {
  clamp,
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { createKeyHandler } from '@/components/text/create-key-handler'
import { withTouchAction } from '@/platform/touch/with-touch-action'
import { palette } from '@/resources/theme'
import { findSnapPoint } from './find-snap-point'
import { CIRCLE_WIDTH, TRACK_CIRCLE_END, TRACK_CIRCLE_START, TRACK_HEIGHT, TRACK_WIDTH } from './sizes'

interface CustomSwitchProps {
  /** The accessible name of the switch. */
  label: string
  value: boolean
  /** Called after each tap or drag, even if the value stays the same. */
  onChange: (value: boolean) => void
  /** The colour of the knob, not of the track. */
  trackColor?: string
  backgroundActive?: string
  backgroundInactive?: string
}

const springConfig = { overshootClamping: true }
/** Keeps browsers from scrolling the page when the user presses the space bar. */
const keepPageStill = createKeyHandler(' ', () => {})
const restOf = (value: boolean) => (value ? TRACK_CIRCLE_END : TRACK_CIRCLE_START)

/** A switch that the user can tap or drag. If a drag doesn't change `value`, the knob moves back. */
export const CustomSwitch = memo((props: CustomSwitchProps) => {
  const { label, value, onChange, trackColor = palette.white } = props
  const { backgroundActive = palette.darkBlue7, backgroundInactive = palette.mercury } = props
  const [drags, setDrags] = useState(0)
  const translateX = useSharedValue(restOf(value))
  const start = useSharedValue(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: has to run after each drag, even if `value` is the same
  useEffect(() => {
    translateX.value = withSpring(restOf(value), springConfig)
  }, [value, drags, translateX])

  const toggle = () => onChange(!value)
  const followOwner = () => setDrags((count) => count + 1)
  const endDrag = (isOn: boolean) => {
    onChange(isOn)
    followOwner()
  }

  const drag = usePanGesture(
    withTouchAction('pan-y', {
      activeOffsetX: [-5, 5],
      failOffsetY: [-15, 15], // lets a vertical movement of the finger scroll the screen
      onActivate: () => {
        'worklet'
        start.value = translateX.value
      },
      onUpdate: ({ translationX }) => {
        'worklet'
        translateX.value = clamp(start.value + translationX, TRACK_CIRCLE_START, TRACK_CIRCLE_END)
      },
      onDeactivate: ({ velocityX, canceled }) => {
        'worklet'
        if (canceled) return scheduleOnRN(followOwner)
        const selectedSnapPoint = findSnapPoint(translateX.value, velocityX, [TRACK_CIRCLE_START, TRACK_CIRCLE_END])
        translateX.value = withSpring(selectedSnapPoint, springConfig)
        scheduleOnRN(endDrag, selectedSnapPoint !== TRACK_CIRCLE_START)
      },
    }),
  )
  const tap = useTapGesture({ requireToFail: drag, maxDistance: 10, runOnJS: true, onActivate: toggle })

  const track = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      translateX.value,
      [TRACK_CIRCLE_START, TRACK_CIRCLE_END],
      [backgroundInactive, backgroundActive],
    ),
  }))
  const knob = useAnimatedStyle(() => ({
    transform: [{ translateX: translateX.value }],
    width: interpolate(
      translateX.value,
      [TRACK_CIRCLE_START, TRACK_CIRCLE_END / 3, TRACK_CIRCLE_END],
      [CIRCLE_WIDTH, CIRCLE_WIDTH * 1.25, CIRCLE_WIDTH],
    ),
  }))

  return (
    <GestureDetector gesture={tap}>
      <View
        accessible
        role="switch"
        tabIndex={0}
        aria-label={label}
        aria-checked={value}
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={toggle}
        onAccessibilityTap={toggle}
        onKeyDown={keepPageStill}
        style={styles.touch}
      >
        <Animated.View style={[styles.track, track]}>
          <GestureDetector gesture={drag}>
            <Animated.View style={[styles.knob, { backgroundColor: trackColor }, knob]} />
          </GestureDetector>
        </Animated.View>
      </View>
    </GestureDetector>
  )
})

const styles = StyleSheet.create({
  touch: { height: 44, justifyContent: 'center', width: TRACK_WIDTH },
  track: { borderRadius: TRACK_HEIGHT / 2, height: TRACK_HEIGHT, justifyContent: 'center' },
  knob: { borderRadius: CIRCLE_WIDTH / 2, height: CIRCLE_WIDTH },
})
