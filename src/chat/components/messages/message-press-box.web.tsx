import { type CSSProperties, type PointerEvent, useImperativeHandle, useRef } from 'react'
import { StyleSheet, type ViewProps } from 'react-native'
import { keepsFocus } from '@/platform/message-field'
import { followFinger } from './follow-finger'
import type * as native from './message-press-box'
import { ASIDE } from './sizes'
import { useTaps } from './use-taps'

/** The gesture library needs longer to listen to one message than everything else does to draw it. */
export const MessagePressBox: typeof native.MessagePressBox = (props) => {
  const { style, access, beside, children, ref, ...gestures } = props
  const { isAside, isEnabled } = gestures
  const view = useRef<HTMLDivElement>(null)
  const tap = useTaps(gestures)
  useImperativeHandle(ref, () => ({
    measure: (use) => {
      if (!view.current) return
      const { x, y, width, height } = view.current.getBoundingClientRect()
      use({ x, y, width, height })
    },
  }))

  const begin = ({ nativeEvent }: PointerEvent) => {
    if (isEnabled && view.current) followFinger(view.current, nativeEvent, { ...gestures, onTap: tap })
  }

  return (
    <div
      {...(keyboardAccess(access) as object)}
      ref={view}
      style={{ ...base, ...(StyleSheet.flatten(style) as CSSProperties), ...(isAside && aside) }}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions: keyboards do the same on the element around it */}
      <div onPointerDownCapture={begin} onContextMenu={(event) => event.preventDefault()} style={touched}>
        {children}
      </div>
      {beside}
    </div>
  )
}

const keyboardAccess = ({ role, tabIndex, onKeyDown }: ViewProps) => ({ role, tabIndex, onKeyDown, ...keepsFocus })

const base: CSSProperties = {
  borderRadius: 10, // of the ring around what has the focus
  display: 'flex',
  flexDirection: 'column',
  position: 'relative',
  transition: 'opacity 300ms, transform 300ms',
}
const touched: CSSProperties = { display: 'flex', flexDirection: 'column', touchAction: 'pan-y', userSelect: 'none' }
const aside: CSSProperties = { transform: `translateX(${ASIDE}px)` }
