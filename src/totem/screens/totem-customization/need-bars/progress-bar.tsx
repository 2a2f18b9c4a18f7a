import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { getColorForProgressBar } from '@/core/utilities/progress-bar-colors'
import { deviceWidth, palette, scaleSize } from '@/resources/theme'
import { TREAT_FLIGHT_TIME, totemNeedBarHeight } from '../layout'

const ROUND = totemNeedBarHeight / 2
export const progressBarWidth = deviceWidth - scaleSize(35) - scaleSize(86)

/** Shows how well one of the totem's needs, such as food, is met. 1 is a full bar. */
export const ProgressBar = memo(({ progress }: { progress?: number }) => {
  if (progress === undefined) return <View style={styles.track} />
  const currentWidth = Math.ceil(0.02 + Math.min(progress, 1) * progressBarWidth)
  // A short bar needs no round corners, because the round track cuts it off.
  const endRadius = Math.min(ROUND, Math.max(0, currentWidth - ROUND))

  return (
    <View style={styles.track}>
      <Animated.View
        style={[
          styles.fill,
          gliding.softly,
          {
            backgroundColor: getColorForProgressBar(progress),
            borderBottomRightRadius: endRadius,
            borderTopRightRadius: endRadius,
            transform: [{ translateX: currentWidth - progressBarWidth }],
          },
        ]}
      >
        <View style={styles.shine} />
      </Animated.View>
    </View>
  )
})

const gliding = css.create({
  softly: {
    transitionDelay: TREAT_FLIGHT_TIME,
    transitionDuration: 700,
    transitionProperty: ['transform', 'borderBottomRightRadius', 'borderTopRightRadius'],
  },
})

const styles = StyleSheet.create({
  track: {
    backgroundColor: palette.paperWhite,
    borderRadius: ROUND,
    height: totemNeedBarHeight,
    overflow: 'hidden',
    width: progressBarWidth,
  },
  fill: { height: totemNeedBarHeight, width: progressBarWidth },
  shine: {
    backgroundColor: palette.white8,
    borderRadius: scaleSize(3),
    height: scaleSize(5),
    left: scaleSize(12),
    opacity: 0.5,
    position: 'absolute',
    right: scaleSize(12),
    top: scaleSize(5),
  },
})
