import { Image, Pressable, StyleSheet, View } from 'react-native'
import { Slider } from '@/components/slider/slider'
import { Text } from '@/components/text/text'
import { formatDuration } from '@/core/utilities/clock'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { bottomInset, colors, palette, scaleSize } from '@/resources/theme'

interface CustomControlsProps {
  /** The position in the video, in seconds. */
  time: number
  /** The length of the video, in seconds. */
  duration: number
  isPaused: boolean
  isLoading: boolean
  onSeek: (time: number) => void
  /** Called with true when the user touches the slider, and with false when they release it. */
  onHold: (isHeld: boolean) => void
  onToggle: () => void
}

/** The controls of a video: a slider, the times, and a button to play or pause. */
export const CustomControls = (props: CustomControlsProps) => {
  const { time, duration, isPaused, isLoading, onSeek, onHold, onToggle } = props

  return (
    <View style={styles.panel}>
      <Slider
        label={strings['video-position']}
        valueText={formatDuration(time)}
        value={time}
        end={duration}
        step={1}
        isDisabled={duration === 0}
        onChange={onSeek}
        onHold={onHold}
        thumbSize={THUMB}
        style={styles.slider}
        trackStyle={styles.track}
        doneStyle={styles.done}
        thumbStyle={styles.thumb}
      />
      <View style={styles.times}>
        <Text style={styles.time}>{formatDuration(time)}</Text>
        <Text style={styles.time}>{formatDuration(duration)}</Text>
      </View>
      <Pressable
        role="button"
        aria-label={isPaused ? strings.play : strings.pause}
        disabled={isLoading}
        hitSlop={5}
        onPress={onToggle}
        style={styles.button}
      >
        <Image source={isPaused ? images.playIcon : images.pauseIcon} style={styles.icon} />
      </Pressable>
    </View>
  )
}

const THUMB = 20
const ICON = scaleSize(34)

const styles = StyleSheet.create({
  panel: {
    backgroundColor: palette.meteorite7,
    borderTopLeftRadius: scaleSize(19),
    borderTopRightRadius: scaleSize(19),
    height: scaleSize(115) + bottomInset,
    paddingHorizontal: scaleSize(16),
  },
  slider: { height: 44 },
  track: { backgroundColor: palette.black2hex, borderRadius: 3, height: 6, width: '100%' },
  done: { backgroundColor: palette.mauve },
  thumb: { backgroundColor: palette.mauve },
  times: { flexDirection: 'row', justifyContent: 'space-between', marginTop: -8 },
  time: { color: colors.onColor, fontSize: scaleSize(12) },
  button: { alignSelf: 'center' },
  icon: { height: ICON, tintColor: colors.onColor, width: ICON },
})
