import { useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { getSliderPosition, getValueAfterKeyPress, getValueAtPosition } from './slider-scale'

interface SliderProps {
  label?: string
  /** What the value means, for screen readers. */
  valueText?: string
  value: number
  /** The scale goes from 0 to here. */
  end: number
  /** How far an arrow key leads. */
  step: number
  isDisabled?: boolean
  /** Only fingers and keys change it. */
  onChange: (value: number) => void
  /** Whether a finger rests on it. */
  onHold?: (isHeld: boolean) => void
  thumbSize: number
  style?: StyleProp<ViewStyle>
  trackStyle: StyleProp<ViewStyle>
  /** Of the track up to the thumb. */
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
        accessibilityRole="adjustable" // iPhones turn nothing else
        tabIndex={0}
        aria-label={label}
        aria-disabled={isDisabled}
        aria-valuemin={0}
        aria-valuemax={Math.round(end)}
        aria-valuenow={Math.round(value)}
        aria-valuetext={valueText}
        // Screen readers turn it by whole strokes, which lead as far as ten arrow keys.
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
