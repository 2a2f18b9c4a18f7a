import type { AccessibilityActionEvent, KeyDownEvent } from 'react-native'
import { strings } from '@/resources/strings'

interface Gestures {
  onTap?: () => void
  onHold?: () => void
}

const accessibilityActions = [{ name: 'activate' }, { name: 'longpress', label: strings['message-menu'] }]

/** Lets a keyboard and a screen reader do with a message what a finger can. */
export const otherWays = ({ onTap, onHold }: Gestures) => ({
  role: 'article' as const,
  tabIndex: 0 as const,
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
