import { type ImageSourcePropType, StyleSheet, View } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { Slider as PlainSlider } from '@/components/slider/slider'
import { colors, palette } from '@/resources/theme'
import { getLeftSliderPictureScale, getRightSliderPictureScale, SLIDER_MAX_VALUE } from './slider-values'

type Transforms = { rotate: string }[]

interface SliderProps {
  label?: string
  /** The answer that belongs to the value, for screen readers. */
  valueText?: string
  leftIcon: ImageSourcePropType
  rightIcon: ImageSourcePropType
  leftIconStyle?: { transform: Transforms }
  rightIconStyle?: { transform: Transforms }
  currentValue: number
  onValueChange: (value: number) => void
}

const PICTURE = 52

/** A slider from 0 to 50, with a picture at each end. */
export const Slider = (props: SliderProps) => {
  const { label, valueText, leftIcon, rightIcon, leftIconStyle, rightIconStyle, currentValue, onValueChange } = props

  return (
    <View style={styles.row}>
      <EndPicture
        source={leftIcon}
        scale={getLeftSliderPictureScale(currentValue)}
        transform={leftIconStyle?.transform}
      />
      <PlainSlider
        label={label}
        valueText={valueText}
        value={currentValue}
        end={SLIDER_MAX_VALUE}
        step={1}
        onChange={(value) => onValueChange(Math.round(value))}
        thumbSize={38}
        style={styles.control}
        trackStyle={styles.track}
        thumbStyle={styles.thumb}
      />
      <EndPicture
        source={rightIcon}
        scale={getRightSliderPictureScale(currentValue)}
        transform={rightIconStyle?.transform}
      />
    </View>
  )
}

interface EndPictureProps {
  source: ImageSourcePropType
  scale: number
  transform?: Transforms
}
/** The picture at one end of the slider. Touches pass through it, because it may cover the slider's handle. */
const EndPicture = ({ source, scale, transform = [] }: EndPictureProps) => (
  <View aria-hidden style={styles.end}>
    <Animated.Image
      source={source}
      resizeMode="contain"
      style={[styles.picture, moving.softly, { transform: [{ scale }, ...transform] }]}
    />
  </View>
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
  end: { pointerEvents: 'none', zIndex: 1 },
  picture: { height: PICTURE, width: PICTURE },
  control: { borderRadius: 24, flex: 1, height: 90, marginLeft: 5, marginRight: 8 },
  track: { backgroundColor: colors.onColor, borderRadius: 7, height: 13 },
  thumb: { backgroundColor: palette.electricViolet, borderColor: colors.onColor, borderWidth: 4 },
})
