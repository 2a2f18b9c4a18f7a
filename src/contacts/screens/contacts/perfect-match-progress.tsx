import { StyleSheet, View } from 'react-native'
import { Circle, Svg } from 'react-native-svg'
import { avatarSizeNew, palette, scaleSize } from '@/resources/theme'
import { CONTACTS_LIST_ITEM_MARGIN_LEFT, ITEM_HEIGHT } from './row-layout'

export const circleSize = scaleSize(avatarSizeNew)
export const circleOffset = circleSize / 2
export const strokeWidth = scaleSize(4)
export const circleRadius = circleSize / 2 - strokeWidth / 2
export const circleLength = 2 * Math.PI * circleRadius

/** The smallest visible part of the ring. 1 is the whole ring. */
const FEWEST = 0.01

interface PerfectMatchProgressProps {
  /** How much of the time is left, from 0 to 1. */
  timeLeftInPercent: number
  color: string
}

/** A ring around the photo of the perfect match. The ring shows how much time is left for the first message. */
export const PerfectMatchProgress = ({ timeLeftInPercent, color }: PerfectMatchProgressProps) => {
  const circle = { cx: circleOffset, cy: circleOffset, r: circleRadius, strokeWidth, fill: 'none' }

  return (
    <View style={styles.place}>
      <Svg width={circleSize} height={circleSize}>
        <Circle {...circle} stroke={palette.silverSand} />
        <Circle
          {...circle}
          stroke={color}
          strokeDasharray={[circleLength, circleLength]}
          strokeDashoffset={circleLength * (1 - Math.max(FEWEST, timeLeftInPercent))}
          transform={`rotate(-90 ${circleOffset} ${circleOffset})`}
        />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  place: {
    left: CONTACTS_LIST_ITEM_MARGIN_LEFT,
    pointerEvents: 'none',
    position: 'absolute',
    top: (ITEM_HEIGHT - circleSize) / 2,
  },
})
