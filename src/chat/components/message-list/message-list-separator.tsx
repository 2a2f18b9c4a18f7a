import { StyleSheet } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { colors, deviceWidth } from '@/resources/theme'

/** The line at the bottom of the list, visible when the user has scrolled away from the newest message. */
export const MessageListSeparator = ({ distance }: { distance: SharedValue<number> }) => {
  const fading = useAnimatedStyle(() => ({ opacity: interpolate(distance.value, [0, 20], [0, 1], 'clamp') }))
  return <Animated.View style={[styles.line, fading]} />
}

const styles = StyleSheet.create({
  line: { backgroundColor: colors.separator, bottom: 0, height: 1, position: 'absolute', width: deviceWidth },
})
