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

interface Deed {
  /** As a screen reader offers it. */
  label?: string
  act?: () => void
}

const deedsFor = ({ body, sender }: ShownMessage, { onTap, onHold, onReply, openSender }: Gestures) => {
  const link = body.kind === 'text' ? getTextMessageLink(body.text) : null
  const deeds: Record<string, Deed> = {
    activate: { act: onTap ?? (sender ? onReply : onHold) }, // in groups a hold reports somebody
    reply: { label: strings.reply, act: onReply },
    longpress: { label: strings[sender ? 'report-message-title' : 'message-menu'], act: onHold },
    link: { label: link ?? '', act: link ? () => openLink(link) : undefined },
    sender: { label: sender && `${strings.profile}, ${sender.name}`, act: sender && openSender },
  }
  return deeds
}

const deedsOfKeys: Record<string, string> = { Enter: 'activate', ArrowLeft: 'reply', ContextMenu: 'longpress' }

/** Lets a keyboard and a screen reader do with a message what a finger can. */
export const getAccessibilityProps = (message: ShownMessage, gestures: Gestures): ViewProps => {
  const deeds = deedsFor(message, gestures)
  return {
    role: 'article',
    accessible: message.body.kind !== 'support', // else what is in it is reached by itself
    // The times stand beyond the edge, where Android reads nothing.
    accessibilityHint: platformName() === 'android' ? formatTime(message.timestamp) : undefined,
    tabIndex: 0,
    onKeyDown: (event: KeyDownEvent) => {
      const { act } = deeds[deedsOfKeys[event.nativeEvent.key] ?? ''] ?? {}
      if (!act || event.target !== event.currentTarget) return // it is for a button in it
      event.preventDefault() // or the field that has the focus then would take the key, too
      act()
    },
    accessibilityActions: Object.entries(deeds).flatMap(([name, { label, act }]) => (act ? [{ name, label }] : [])),
    onAccessibilityAction: ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => deeds[actionName]?.act?.(),
  }
}
