import type { ReactNode } from 'react'
import { type KeyDownEvent, Pressable, StyleSheet, View } from 'react-native'
import { Portal } from 'react-native-teleport'
import { useIsInFront } from '@/hooks/screen/use-is-in-front'
import { useModalLayer } from './use-modal-layer'

interface OverlayProps {
  /** What it is for, for screen readers. */
  label: string
  /** A touch beside the content, the back key or the escape key. */
  onClose: () => void
  children: ReactNode
}

/**
 * Draws over everything, sheets included, as long as it is mounted and its screen is in front: message menus, hints.
 * The children lie in an area as large as the screen.
 */
export const Overlay = (props: OverlayProps) => {
  if (!useIsInFront()) return null
  return (
    <Portal hostName="menus" style={area}>
      <Content {...props} />
    </Portal>
  )
}

const Content = ({ label, onClose, children }: OverlayProps) => {
  const closeByEscape = (event: KeyDownEvent) => {
    if (event.nativeEvent.key !== 'Escape') return
    event.stopPropagation() // a sheet beneath stays
    onClose()
  }

  return (
    <View
      ref={useModalLayer({ layer: 'menus', isOpen: true, onBack: onClose })}
      role="dialog"
      aria-modal
      aria-label={label}
      tabIndex={-1}
      onKeyDown={closeByEscape}
      style={styles.area}
    >
      <Pressable aria-hidden tabIndex={-1} testID="backdrop" style={StyleSheet.absoluteFill} onPress={onClose} />
      {children}
    </View>
  )
}

// Browsers need to be told that it takes touches.
const area = { position: 'absolute', inset: 0, pointerEvents: 'auto' } as const

const styles = StyleSheet.create({ area: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0 } })
