import type { PointerEvent } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import { getHtmlStyle } from './browser/get-html-style'
import type * as native from './plain-views'

/** Renders a plain `div` element. React Native's views are slower, because they also handle gestures. */
export const PlainView: typeof native.PlainView = ({ style, children }) => (
  <div {...getHtmlStyle([styles.view$raw, style])}>{children}</div>
)

export const StaticView: typeof native.StaticView = ({ style, children }) => (
  <div {...getHtmlStyle([styles.flow$raw, style])}>{children}</div>
)

export const ScreenReaderText: typeof native.ScreenReaderText = ({ label }) => <div role="img" aria-label={label} />

export const SingleLineText: typeof native.SingleLineText = ({ style, children }) => (
  <div dir="auto" {...getHtmlStyle([styles.text$raw, style])}>
    {children}
  </div>
)

export const MultiLineText: typeof native.MultiLineText = ({ style, children }) => (
  <div dir="auto" {...getHtmlStyle([styles.lines$raw, style])}>
    {children}
  </div>
)

export const PressArea: typeof native.PressArea = ({ style, onPress, children }) => (
  // biome-ignore lint/a11y/noStaticElementInteractions: the screen also has a button for the same action
  // biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard reaches that button
  <div onClick={onPress} {...getHtmlStyle([styles.view$raw, styles.button, style])}>
    {children}
  </div>
)

export const PlainButton: typeof native.PlainButton = (props) => {
  const { label, isDisabled, onPress, style, pressedStyle, children } = props
  const looks = getHtmlStyle([styles.view$raw, styles.button, style])
  const show = (pressed: boolean) => (event: PointerEvent<HTMLElement>) => {
    event.currentTarget.className = pressed
      ? getHtmlStyle([styles.view$raw, styles.button, style, pressedStyle]).className
      : looks.className
  }
  const end = pressedStyle && show(false)
  return (
    <button
      type="button"
      aria-label={label}
      disabled={isDisabled}
      onClick={(event) => {
        event.stopPropagation() // prevents the press from also reaching the views behind the button
        onPress()
      }}
      onPointerDown={pressedStyle && show(true)}
      onPointerUp={end}
      onPointerCancel={end}
      onPointerLeave={end}
      {...looks}
    >
      {children}
    </button>
  )
}

const NO_COLOR = 'transparent'

const box = { boxSizing: 'border-box', flexShrink: 0, minHeight: 0, minWidth: 0 } as const
const flow = { ...box, display: 'flex', flexDirection: 'column' } as const

// Each style whose name ends in `$raw` becomes a single CSS class. Other styles become one class for each property.
const styles = StyleSheet.create({
  flow$raw: flow,
  view$raw: {
    ...flow,
    alignItems: 'stretch',
    backgroundColor: NO_COLOR,
    border: 0,
    margin: 0,
    padding: 0,
    position: 'relative',
    zIndex: 0,
  },
  text$raw: {
    boxSizing: 'border-box',
    maxWidth: '100%',
    overflow: 'hidden',
    position: 'relative',
    textAlign: 'start',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
  },
  lines$raw: { ...box, overflowWrap: 'break-word', whiteSpace: 'pre-wrap' },
  button: { cursor: 'pointer', touchAction: 'manipulation', userSelect: 'none' },
} as Record<'flow$raw' | 'view$raw' | 'lines$raw' | 'text$raw' | 'button', ViewStyle>)
