import type { ReactNode } from 'react'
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

/** A screen through which the feed can be seen, but not reached. */
export const FeedOverlay = ({ label, style, children }: OverFeedProps) => {
  const close = useCloseScreen()
  useEscapeKey(close)

  return (
    <View
      ref={useModalLayer({ isOpen: true, onBack: close })}
      role="dialog"
      aria-modal
      aria-label={label}
      tabIndex={-1}
      collapsable={false} // else iPhones may have no view that could hear of the gesture
      onAccessibilityEscape={close}
      style={[styles.screen, style]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { outlineStyle: 'solid', outlineWidth: 0 } })
