import { StyleSheet, View } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { palette } from '@/resources/theme'
import { barPaddingLeft, progressBarHeight, progressBarTop, progressBarWidth } from './quiz-layout'

const FILL_HEIGHT = 21
const TRACK_END = progressBarHeight / 2
const FILL_END = 16
const LONGEST_FILL = progressBarWidth - 11
const trackColor = '#DADADA'

/** In points. Returns the width of the filled part, which is never 0. */
const fillWidth = (progress: number) => Math.ceil(0.02 + progress * LONGEST_FILL)

interface ProgressBarProps {
  /** The completed part of the quiz, from 0 to 1. */
  progress?: number
  /** The colour of the empty part on light screens. The default colour would be invisible there. */
  colorOnLightGround?: string
}

export const ProgressBar = ({ progress = 0, colorOnLightGround }: ProgressBarProps) => (
  <View
    role="progressbar"
    aria-valuemin={0}
    aria-valuemax={100}
    aria-valuenow={Math.round(progress * 100)}
    pointerEvents="none"
    style={styles.bar}
  >
    <View style={[styles.track, colorOnLightGround && { backgroundColor: colorOnLightGround, opacity: 0.4 }]} />
    <View style={styles.fillRoom}>
      <Animated.View
        style={[styles.fill, moving.smoothly, { transform: [{ translateX: fillWidth(progress) - LONGEST_FILL }] }]}
      />
    </View>
  </View>
)

const moving = css.create({
  smoothly: { transitionDuration: 400, transitionProperty: 'transform', transitionTimingFunction: 'ease-out' },
})

const styles = StyleSheet.create({
  bar: { height: progressBarHeight, left: 20, position: 'absolute', top: progressBarTop },
  track: {
    backgroundColor: trackColor,
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: TRACK_END,
    borderTopLeftRadius: 4,
    borderTopRightRadius: TRACK_END,
    height: progressBarHeight,
    opacity: 0.2,
    width: progressBarWidth + TRACK_END,
  },
  fillRoom: {
    borderBottomLeftRadius: 4,
    borderTopLeftRadius: 4,
    height: FILL_HEIGHT,
    left: barPaddingLeft - 20,
    overflow: 'hidden',
    position: 'absolute',
    top: 4,
    width: LONGEST_FILL + FILL_END,
  },
  // The filled part moves to the right instead of growing, because moving is faster to render.
  fill: {
    backgroundColor: palette.brightTurquoise,
    borderBottomRightRadius: FILL_HEIGHT / 2,
    borderTopRightRadius: FILL_HEIGHT / 2,
    height: FILL_HEIGHT,
    width: LONGEST_FILL + FILL_END,
  },
})
