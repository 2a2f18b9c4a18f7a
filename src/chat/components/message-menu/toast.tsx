import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { Portal } from 'react-native-teleport'
import { SpokenText } from '@/components/text/spoken-text'
import { useIsScreenFocused, useKeyboard } from '@/hooks'
import { bottomInset, palette, scaleSize } from '@/resources/theme'

interface ToastProps {
  text: string
  onEnd: () => void
}

const FADE = 400
const DURATION = FADE + 1500 + FADE

export const Toast = ({ text, onEnd }: ToastProps) => {
  const isFocused = useIsScreenFocused()
  const keyboard = useKeyboard()
  const end = useEffectEvent(onEnd)
  useEffect(() => {
    const timer = setTimeout(() => end(), DURATION)
    return () => clearTimeout(timer)
  }, [])

  if (!isFocused) return null
  return (
    <Portal hostName="menus" style={styles.area}>
      <View style={[styles.place, { bottom: bottomInset + keyboard + 50 }]}>
        <Animated.View style={[styles.toast, comeAndGo]}>
          <SpokenText role="status" style={styles.text}>
            {text}
          </SpokenText>
        </Animated.View>
      </View>
    </Portal>
  )
}

const comeAndGo = {
  animationName: {
    from: { opacity: 0 },
    [`${(FADE / DURATION) * 100}%`]: { opacity: 1 },
    [`${(1 - FADE / DURATION) * 100}%`]: { opacity: 1 },
    to: { opacity: 0 },
  },
  animationDuration: DURATION,
  animationFillMode: 'both',
} as const

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  place: { alignItems: 'center', left: 0, position: 'absolute', right: 0 },
  toast: {
    backgroundColor: palette.fiord,
    borderRadius: 15,
    paddingHorizontal: scaleSize(25),
    paddingVertical: scaleSize(12),
  },
  text: { color: palette.white, fontSize: 16, lineHeight: 19 },
})
