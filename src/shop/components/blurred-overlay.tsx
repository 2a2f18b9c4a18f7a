import { type ComponentProps, useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { Portal } from 'react-native-teleport'
import { scheduleOnRN } from 'react-native-worklets'
import { useIsScreenFocused } from '@/hooks'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { deviceHeight, palette } from '@/resources/theme'
import { BlurredModal } from './blurred-modal'

interface BlurredOverlayProps extends Omit<ComponentProps<typeof BlurredModal>, 'layer'> {
  isOpen: boolean
  /** Called when the closing animation has finished. Another dialog can open then. */
  onHidden: () => void
}

/** A purchase dialog that covers the screen and the tab bar. It is hidden while another screen is focused. */
export const BlurredOverlay = ({ isOpen, onHidden, ...modal }: BlurredOverlayProps) => {
  const progress = useSharedValue(0)
  const duration = useReducedMotion() ? 0 : 300
  const end = useRef(onHidden)
  end.current = onHidden

  useEffect(() => {
    const tellEnd = () => end.current()
    progress.value = withTiming(Number(isOpen), { duration }, (isFinished) => {
      if (isFinished && !isOpen) scheduleOnRN(tellEnd)
    })
  }, [isOpen, duration, progress])

  const dimming = useAnimatedStyle(() => ({ opacity: progress.value }))
  const rising = useAnimatedStyle(() => ({ transform: [{ translateY: (1 - progress.value) * deviceHeight }] }))

  if (!useIsScreenFocused()) return null
  return (
    <Portal hostName="dark" style={isOpen ? open : closing}>
      <Animated.View style={[styles.scrim, dimming]} />
      <Animated.View style={[styles.screen, rising]}>
        <BlurredModal {...modal} layer="dark" />
      </Animated.View>
    </Portal>
  )
}

// In browsers, the dialog only receives presses with an explicit `pointerEvents`.
const open = { position: 'absolute', inset: 0, pointerEvents: 'auto' } as const
const closing = { ...open, pointerEvents: 'none' } as const

const styles = StyleSheet.create({
  scrim: { ...StyleSheet.absoluteFill, backgroundColor: palette.black8, pointerEvents: 'none' },
  screen: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
})
