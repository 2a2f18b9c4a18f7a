import type { AccessibilityActionEvent, KeyDownEvent, ViewProps } from 'react-native'
import { strings } from '@/resources/strings'
import type { ShownMessage } from '../message-row-props'

interface Gestures {
  onTap?: () => void
  onHold?: () => void
}

const accessibilityActions = [{ name: 'activate' }, { name: 'longpress', label: strings['message-menu'] }]

/** Lets a keyboard and a screen reader do with a message what a finger can. */
export const accessTo = ({ body, sender }: ShownMessage, { onTap, onHold }: Gestures): ViewProps => ({
  role: 'article',
  accessible: body.kind !== 'support' && !sender, // else what is in it is reached by itself
  tabIndex: 0,
  onKeyDown: ({ nativeEvent: { key }, target, currentTarget }: KeyDownEvent) => {
    if (target !== currentTarget) return // a button in it
    if (key === 'Enter') (onTap ?? onHold)?.()
    if (key === 'ContextMenu') onHold?.()
  },
  accessibilityActions,
  onAccessibilityAction: ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    if (actionName === 'longpress') onHold?.()
    else (onTap ?? onHold)?.()
  },
})
