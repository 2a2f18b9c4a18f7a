import { useState } from 'react'
import { type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import Animated, { css } from 'react-native-reanimated'
import { colors, palette } from '@/resources/theme'
import { leftScale, rightScale, SLIDER_END, valueAfterKey, valueAtPlace } from './slider-scale'

type Transforms = { rotate: string }[]

interface SliderProps {
  label?: string
  /** What the value means, for screen readers. */
  valueText?: string
  leftIcon: ImageSourcePropType
  rightIcon: ImageSourcePropType
  leftIconStyle?: { transform: Transforms }
  rightIconStyle?: { transform: Transforms }
  currentValue: number
  onValueChange: (value: number) => void
}

const THUMB_RADIUS = 19
const PICTURE = 52

/** A scale from 0 to 50 with a picture at each end. */
export const Slider = (props: SliderProps) => {
  const { label, valueText, leftIcon, rightIcon, leftIconStyle, rightIconStyle, currentValue, onValueChange } = props
  const [width, setWidth] = useState(0)
  const follow = ({ x }: { x: number }) => {
    if (width > 0) onValueChange(valueAtPlace(x - THUMB_RADIUS, width))
  }
  const pan = usePanGesture({ runOnJS: true, minDistance: 0, onBegin: follow, onUpdate: follow })
  const change = (key: string) => {
    const value = valueAfterKey(key, currentValue)
    if (value === undefined) return false
    onValueChange(value)
    return true
  }

  return (
    <View style={styles.row}>
      <EndPicture source={leftIcon} scale={leftScale(currentValue)} transform={leftIconStyle?.transform} />
      <GestureDetector gesture={pan}>
        <View
          role="slider"
          tabIndex={0}
          aria-label={label}
          aria-valuemin={0}
          aria-valuemax={SLIDER_END}
          aria-valuenow={currentValue}
          aria-valuetext={valueText}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) =>
            change(nativeEvent.actionName === 'increment' ? 'ArrowRight' : 'ArrowLeft')
          }
          onKeyDown={(event) => {
            if (change(event.nativeEvent.key)) event.preventDefault()
          }}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width - 2 * THUMB_RADIUS)}
          style={styles.control}
        >
          <View style={styles.track} />
          <Animated.View style={[styles.thumb, { transform: [{ translateX: (currentValue / SLIDER_END) * width }] }]} />
        </View>
      </GestureDetector>
      <EndPicture source={rightIcon} scale={rightScale(currentValue)} transform={rightIconStyle?.transform} />
    </View>
  )
}

interface EndPictureProps {
  source: ImageSourcePropType
  scale: number
  transform?: Transforms
}
const EndPicture = ({ source, scale, transform = [] }: EndPictureProps) => (
  <Animated.Image
    aria-hidden
    source={source}
    resizeMode="contain"
    style={[styles.picture, moving.softly, { transform: [{ scale }, ...transform] }]}
  />
)

const moving = css.create({ softly: { transitionDuration: 120, transitionProperty: 'transform' } })

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: palette.electricViolet3,
    borderRadius: 45,
    flexDirection: 'row',
    height: 90,
    paddingHorizontal: 18,
  },
  picture: { height: PICTURE, width: PICTURE, zIndex: 1 },
  control: { borderRadius: 24, flex: 1, height: 90, justifyContent: 'center', marginLeft: 5, marginRight: 8 },
  track: { backgroundColor: colors.onColor, borderRadius: 7, height: 13 },
  thumb: {
    backgroundColor: palette.electricViolet,
    borderColor: colors.onColor,
    borderRadius: THUMB_RADIUS,
    borderWidth: 4,
    height: 2 * THUMB_RADIUS,
    position: 'absolute',
    width: 2 * THUMB_RADIUS,
  },
})
