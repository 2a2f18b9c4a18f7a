import { type KeyboardEvent, type PointerEvent, useImperativeHandle, useRef } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import { getHtmlStyle } from '@/platform/views/browser/get-html-style'
import { keepFocusProps } from '@/platform/views/message-field'
import { FAILED_MESSAGE_SHIFT } from '../messages/sizes'
import { handleMessageTouch } from './browser/handle-message-touch'
import type * as native from './message-press-box'
import { useDoubleTap } from './use-double-tap'

/** Handles gestures without the gesture library, because the library would slow down the rendering of each message. */
export const MessagePressBox: typeof native.MessagePressBox = (props) => {
  const { style, access, beside, children, ref, ...gestures } = props
  const { isAside, isEnabled } = gestures
  const view = useRef<HTMLDivElement>(null)
  const tap = useDoubleTap(gestures)
  useImperativeHandle(ref, () => ({
    measure: (use) => {
      if (!view.current) return
      const { x, y, width, height } = view.current.getBoundingClientRect()
      use({ x, y, width, height })
    },
  }))

  const begin = ({ nativeEvent, target }: PointerEvent) => {
    // The reaction and the error mark next to the message handle their own touches.
    const message = view.current?.firstElementChild
    if (isEnabled && view.current && message?.contains(target as Node)) {
      handleMessageTouch(view.current, nativeEvent, { ...gestures, onTap: tap })
    }
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: `access` adds a role and keyboard support
    <div
      ref={view}
      role={access.role}
      tabIndex={access.tabIndex}
      onKeyDown={access.onKeyDown as ((event: KeyboardEvent) => void) | undefined}
      {...(keepFocusProps as object)}
      onPointerDownCapture={begin}
      onContextMenu={(event) => event.preventDefault()}
      {...getHtmlStyle([styles.box$raw, style, isAside && styles.aside])}
    >
      {children}
      {beside}
    </div>
  )
}

const styles = StyleSheet.create({
  box$raw: {
    borderRadius: 10, // rounds the corners of the focus ring
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    flexShrink: 0,
    minHeight: 0,
    minWidth: 0,
    position: 'relative',
    touchAction: 'pan-y',
    transition: 'opacity 300ms, transform 300ms',
    userSelect: 'none',
  },
  aside: { transform: `translateX(${FAILED_MESSAGE_SHIFT}px)` },
} as object as Record<'box$raw' | 'aside', ViewStyle>)
