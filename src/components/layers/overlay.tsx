import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { Animated, type KeyDownEvent, Platform, StyleSheet } from 'react-native'
import { Portal } from 'react-native-teleport'
import { useIsScreenFocused } from '@/hooks/screen/use-is-screen-focused'
import { Backdrop } from './backdrop'
import type { LayerName } from './open-layers'
import { useModalLayer } from './use-modal-layer'

interface OverlayProps {
  /** The layer in which the overlay is rendered. By default, this is the layer of menus. */
  layer?: LayerName
  /** The accessible name of the dialog. */
  label: string
  /** Set this to false to fade the overlay out. Unmount the overlay when `onHidden` is called. */
  isOpen?: boolean
  onHidden?: () => void
  /** Called when the user presses beside the content, or presses the back key or the Escape key. */
  onClose: () => void
  children: ReactNode
}

/** Renders its children above all screens and sheets. Use this for menus and hints. */
export const Overlay = ({ layer = 'menus', isOpen = true, onHidden, ...content }: OverlayProps) => {
  const isFocused = useIsScreenFocused()
  const [opacity] = useState(() => new Animated.Value(1))
  const end = useEffectEvent(() => onHidden?.())
  useEffect(() => {
    if (isOpen) return
    const fading = Animated.timing(opacity, { toValue: 0, duration: 200, useNativeDriver: Platform.OS !== 'web' })
    fading.start(({ finished }) => finished && end())
    return fading.stop
  }, [isOpen, opacity])

  if (!isFocused) return null
  return (
    <Portal hostName={layer} style={isOpen ? area : leavingArea}>
      <Animated.View aria-hidden={!isOpen} style={[styles.area, { opacity }]}>
        <Content {...content} layer={layer} isOpen={isOpen} />
      </Animated.View>
    </Portal>
  )
}

const Content = ({ layer, label, isOpen = true, onClose, children }: Omit<OverlayProps, 'onHidden'>) => {
  const closeByEscape = (event: KeyDownEvent) => {
    if (event.nativeEvent.key !== 'Escape') return
    event.stopPropagation() // keeps the Escape key from also closing a sheet below
    onClose()
  }

  return (
    <Backdrop
      ref={useModalLayer({ layer, isOpen, onBack: onClose })}
      onClose={onClose}
      hasTabStop={false}
      role="dialog"
      aria-modal
      aria-label={label}
      tabIndex={-1}
      onKeyDown={closeByEscape}
      style={styles.area}
    >
      {children}
    </Backdrop>
  )
}

// In browsers, `pointerEvents` decides whether the portal receives touches.
const area = { position: 'absolute', inset: 0, pointerEvents: 'auto' } as const
const leavingArea = { ...area, pointerEvents: 'none' } as const

const styles = StyleSheet.create({ area: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0 } })
