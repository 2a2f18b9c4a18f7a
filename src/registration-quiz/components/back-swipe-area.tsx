import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import { Navigator } from '@/navigation/navigator'
import { platformName } from '@/platform/device/platform-name'
import { withTouchAction } from '@/platform/touch/with-touch-action'
import { colors } from '@/resources/theme'
import { goBackFrom } from './go-back'

const goBack = () => goBackFrom(Navigator.currentRoute)

/**
 * Lets the user go back with a swipe. The stack's own gesture doesn't work here, because quiz screens replace each
 * other.
 */
export const BackSwipeArea = ({ children }: { children: ReactNode }) => {
  const swipe = usePanGesture(
    withTouchAction('pan-y', {
      runOnJS: true,
      enabled: platformName() === 'ios', // not on Android, which has its own back gesture
      hitSlop: { left: 0, width: 30 },
      activeOffsetX: 25,
      failOffsetY: [-25, 25],
      onActivate: goBack,
    }),
  )

  return (
    <GestureDetector gesture={swipe}>
      <View style={styles.ground}>{children}</View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({ ground: { backgroundColor: colors.brandGround, flex: 1 } })
