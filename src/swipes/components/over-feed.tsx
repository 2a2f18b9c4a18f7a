import type { ReactNode } from 'react'
import { type KeyDownEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useModalLayer } from '@/components/layers/use-modal-layer'
import { useCloseScreen } from '@/navigation/use-close-screen'

interface OverFeedProps {
  /** What it is for, for screen readers. */
  label: string
  style: StyleProp<ViewStyle>
  children: ReactNode
}

/** A screen through which the feed can be seen, but not reached. */
export const OverFeed = ({ label, style, children }: OverFeedProps) => {
  const close = useCloseScreen()
  const closeByEscape = (event: KeyDownEvent) => event.nativeEvent.key === 'Escape' && close()

  return (
    <View
      ref={useModalLayer({ isOpen: true, onBack: close })}
      role="dialog"
      aria-modal
      aria-label={label}
      tabIndex={-1}
      onKeyDown={closeByEscape}
      style={[styles.screen, style]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { outlineWidth: 0 } })
