import { type ReactNode, useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { useModalLayer } from '@/components/layers/use-modal-layer'
import { useCloseScreen } from '@/navigation/use-close-screen'

interface OverFeedProps {
  /** What it is for, for screen readers. */
  label: string
  style: StyleProp<ViewStyle>
  children: ReactNode
}

/** As long as somebody takes for a double press, in ms. */
const DOUBLE_PRESS = 300

/** A screen through which the feed can be seen, but not reached. The press that opened it may be a double one. */
export const OverFeed = ({ label, style, children }: OverFeedProps) => {
  const close = useCloseScreen()
  const [isPressable, setIsPressable] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setIsPressable, DOUBLE_PRESS, true)
    return () => clearTimeout(timer)
  }, [])
  useEscapeKey(close)

  return (
    <View
      ref={useModalLayer({ isOpen: true, onBack: close })}
      role="dialog"
      aria-modal
      aria-label={label}
      tabIndex={-1}
      style={[styles.screen, style]}
    >
      {children}
      {!isPressable && <View style={styles.shield} />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { outlineStyle: 'solid', outlineWidth: 0 },
  shield: { ...StyleSheet.absoluteFill, zIndex: 1 },
})
