import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { deviceWidth, palette, scaleSize } from '@/resources/theme'

interface HintsPaginationProps {
  total: number
  /** The horizontal scroll offset of the pages. */
  scrollX: SharedValue<number>
  /** The width of a page. By default, this is the width of the application. */
  contentWidth?: number
  /** Additional styles for each dot. */
  itemStyles?: StyleProp<ViewStyle>
}

/** A row of dots, one for each page. The dot of the current page is opaque, the others are faint. */
export const HintsPagination = ({ total, ...dot }: HintsPaginationProps) => (
  <View aria-hidden style={styles.row}>
    {Array.from({ length: total }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the dots differ only in their position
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
