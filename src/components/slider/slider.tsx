import { useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { getSliderPosition, getValueAfterKeyPress, getValueAtPosition } from './slider-scale'

interface SliderProps {
  label?: string
  /** The value as screen readers say it. */
  valueText?: string
  value: number
  /** The highest value. The lowest is 0. */
  end: number
  /** How much one press of an arrow key changes the value. */
  step: number
  isDisabled?: boolean
  /** Called when the user moves the slider, not when `value` changes. */
  onChange: (value: number) => void
  /** Called with true when a touch begins, and with false when it ends. */
  onHold?: (isHeld: boolean) => void
  thumbSize: number
  style?: StyleProp<ViewStyle>
  trackStyle: StyleProp<ViewStyle>
  /** The style of the filled part of the track. */
  doneStyle?: StyleProp<ViewStyle>
  thumbStyle: StyleProp<ViewStyle>
}

export const Slider = (props: SliderProps) => {
  const { label, valueText, value, end, step, isDisabled = false, onChange, onHold } = props
  const { thumbSize, style, trackStyle, doneStyle, thumbStyle } = props
  const [width, setWidth] = useState(0)
  const place = getSliderPosition(value, end) * width

  const follow = ({ x }: { x: number }) => {
    if (width > 0) onChange(getValueAtPosition(x - thumbSize / 2, width, end))
  }
  const pan = usePanGesture({
    enabled: !isDisabled,
    runOnJS: true,
    minDistance: 0,
    onBegin: (event) => {
      onHold?.(true)
      follow(event)
    },
    onUpdate: follow,
    onFinalize: () => onHold?.(false),
  })
  const press = (key: string) => {
    const next = isDisabled ? undefined : getValueAfterKeyPress(key, value, { end, step })
    if (next !== undefined) onChange(next)
    return next !== undefined
  }

  return (
    <GestureDetector gesture={pan}>
      <View
        accessible
        accessibilityRole="adjustable" // lets VoiceOver on iPhones change the value
        tabIndex={0}
        aria-label={label}
        aria-disabled={isDisabled}
        aria-valuemin={0}
        aria-valuemax={Math.round(end)}
        aria-valuenow={Math.round(value)}
        aria-valuetext={valueText}
        // For screen readers, one step is as large as ten presses of an arrow key.
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          press(nativeEvent.actionName === 'increment' ? 'PageUp' : 'PageDown')
        }
        onKeyDown={(event) => {
          if (press(event.nativeEvent.key)) event.preventDefault()
        }}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width - thumbSize)}
        style={[styles.control, style]}
      >
        <View style={trackStyle} />
        {doneStyle ? <View style={[trackStyle, styles.done, doneStyle, { width: place + thumbSize / 2 }]} /> : null}
        <Animated.View
          style={[
            styles.thumb,
            { borderRadius: thumbSize / 2, height: thumbSize, width: thumbSize },
            thumbStyle,
            { transform: [{ translateX: place }] },
          ]}
        />
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  control: { justifyContent: 'center' },
  done: { position: 'absolute' },
  thumb: { position: 'absolute' },
})
