import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { deviceWidth, palette, scaleSize } from '@/resources/theme'

interface HintsPaginationProps {
  total: number
  /** How far the pages are scrolled. */
  scrollX: SharedValue<number>
  /** The width of a page. */
  contentWidth?: number
  /** Laid over each dot. */
  itemStyles?: StyleProp<ViewStyle>
}

/** A dot for each page; the one in front is solid. */
export const HintsPagination = ({ total, ...dot }: HintsPaginationProps) => (
  <View aria-hidden style={styles.row}>
    {Array.from({ length: total }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its place
      <Dot key={index} index={index} {...dot} />
    ))}
  </View>
)

type DotProps = Omit<HintsPaginationProps, 'total'> & { index: number }

const Dot = ({ index, scrollX, contentWidth = deviceWidth, itemStyles }: DotProps) => {
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(scrollX.value / contentWidth, [index - 1, index, index + 1], [0.2, 1, 0.2], 'clamp'),
  }))
  return <Animated.View style={[styles.dot, itemStyles, fading]} />
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', pointerEvents: 'none' },
  dot: {
    backgroundColor: palette.codGray,
    borderRadius: scaleSize(6),
    height: scaleSize(6),
    marginHorizontal: scaleSize(4),
    width: scaleSize(6),
  },
})
