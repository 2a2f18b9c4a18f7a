import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { Animated, type KeyDownEvent, Platform, StyleSheet } from 'react-native'
import { Portal } from 'react-native-teleport'
import { useIsScreenFocused } from '@/hooks/screen/use-is-screen-focused'
import { Backdrop } from './backdrop'
import type { LayerName } from './open-layers'
import { useModalLayer } from './use-modal-layer'

interface OverlayProps {
  /** That of menus unless told. */
  layer?: LayerName
  /** What it is for, for screen readers. */
  label: string
  /** False lets it fade out, and `onHidden` tells when it can go. */
  isOpen?: boolean
  onHidden?: () => void
  /** A touch beside the content, the back key or the escape key. */
  onClose: () => void
  children: ReactNode
}

/**
 * Draws over everything, sheets included, as long as it is mounted and its screen is in front: message menus, hints.
 * The children lie in an area as large as the screen.
 */
export const Overlay = ({ layer = 'menus', isOpen = true, onHidden, ...content }: OverlayProps) => {
  const isInFront = useIsScreenFocused()
  const [opacity] = useState(() => new Animated.Value(1))
  const end = useEffectEvent(() => onHidden?.())
  useEffect(() => {
    if (isOpen) return
    const fading = Animated.timing(opacity, { toValue: 0, duration: 200, useNativeDriver: Platform.OS !== 'web' })
    fading.start(({ finished }) => finished && end())
    return fading.stop
  }, [isOpen, opacity])

  if (!isInFront) return null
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
    event.stopPropagation() // a sheet beneath stays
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

// Browsers need to be told whether it takes touches.
const area = { position: 'absolute', inset: 0, pointerEvents: 'auto' } as const
const leavingArea = { ...area, pointerEvents: 'none' } as const

const styles = StyleSheet.create({ area: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0 } })
