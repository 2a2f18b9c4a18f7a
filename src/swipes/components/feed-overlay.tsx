import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { useModalLayer } from '@/components/layers/use-modal-layer'
import { useCloseScreen } from '@/navigation/use-close-screen'

interface OverFeedProps {
  /** The purpose of the screen, for screen readers. */
  label: string
  style: StyleProp<ViewStyle>
  children: ReactNode
}

/** A screen with a transparent background above the feed. The feed stays visible, but doesn't react to touches. */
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
      collapsable={false} // makes iPhones keep this view, because VoiceOver's escape gesture needs it
      onAccessibilityEscape={close}
      style={[styles.screen, style]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { outlineStyle: 'solid', outlineWidth: 0 } })
