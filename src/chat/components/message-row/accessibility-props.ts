import type { AccessibilityActionEvent, KeyDownEvent, ViewProps } from 'react-native'
import { formatTime } from '@/core/utilities/clock'
import { platformName } from '@/platform/device/platform-name'
import { strings } from '@/resources/strings'
import type { ShownMessage } from '../message-row-props'
import { openLink } from '../messages/open-link'
import { getTextMessageLink } from '../messages/split-at-links'

interface Gestures {
  onTap?: () => void
  onHold?: () => void
  onReply?: () => void
  openSender?: () => void
}

interface Action {
  /** The action's name for screen readers. */
  label?: string
  act?: () => void
}

const actionsFor = ({ body, sender }: ShownMessage, { onTap, onHold, onReply, openSender }: Gestures) => {
  const link = body.kind === 'text' ? getTextMessageLink(body.text) : null
  const actions: Record<string, Action> = {
    // Without `onTap`, Enter opens the menu. For other people's messages in groups, Enter begins a reply.
    activate: { act: onTap ?? (sender ? onReply : onHold) },
    reply: { label: strings.reply, act: onReply },
    longpress: { label: strings[sender ? 'report-message-title' : 'message-menu'], act: onHold },
    link: { label: link ?? '', act: link ? () => openLink(link) : undefined },
    sender: { label: sender && `${strings.profile}, ${sender.name}`, act: sender && openSender },
  }
  return actions
}

const actionOfKey: Record<string, string> = { Enter: 'activate', ArrowLeft: 'reply', ContextMenu: 'longpress' }

/** Makes the gestures of a message available to keyboards and screen readers. */
export const getAccessibilityProps = (message: ShownMessage, gestures: Gestures): ViewProps => {
  const actions = actionsFor(message, gestures)
  return {
    role: 'article',
    // Screen readers treat most messages as one element. In a support message, they need access to the buttons.
    accessible: message.body.kind !== 'support',
    // Android's screen reader skips the column with the times, so this adds the message's time.
    accessibilityHint: platformName() === 'android' ? formatTime(message.timestamp) : undefined,
    tabIndex: 0,
    onKeyDown: (event: KeyDownEvent) => {
      const { act } = actions[actionOfKey[event.nativeEvent.key] ?? ''] ?? {}
      // Ignores keys without an action, and keys that the user presses on a button in the message.
      if (!act || event.target !== event.currentTarget) return
      event.preventDefault() // a reply focuses the message field, which would receive the key otherwise
      act()
    },
    accessibilityActions: Object.entries(actions).flatMap(([name, { label, act }]) => (act ? [{ name, label }] : [])),
    onAccessibilityAction: ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => actions[actionName]?.act?.(),
  }
}
