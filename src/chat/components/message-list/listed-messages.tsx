import { Fragment, memo, type ReactElement, type ReactNode, type Ref, useState } from 'react'
import type { SharedValue } from 'react-native-reanimated'
import { LocalErrorBoundary } from '@/components/error-boundary/local-error-boundary'
import { timeZoneOffset$ } from '@/core/time-zone'
import { useStream } from '@/hooks/use-stream'
import { deviceHeight, scaleSize } from '@/resources/theme'
import { headerHeightWithPadding } from '../header-sizes'

export interface MessageListProps {
  /** The keys of the loaded messages, newest first. */
  keys: readonly string[]
  /** Renders one message. Always pass the same function, because a new one renders all messages again. */
  renderMessage: RenderMessage
  /** Called when the visible messages are near the oldest loaded one. */
  onNeedOlder: () => void
  /** Receives how far the user has scrolled away from the newest message, in points. In browsers, at most 1000. */
  distance?: SharedValue<number>
  /** Rendered below the newest message. Scrolls with the messages. */
  newestEnd?: ReactElement
  /** Rendered above the oldest message. Scrolls with the messages. */
  oldestEnd?: ReactElement
  /** Lets the user refresh the list by pulling it beyond the newest message. */
  refresh?: RefreshProps
  ref?: Ref<MessageListHandle>
}

export interface RefreshProps {
  isRefreshing: boolean
  onRefresh: () => void
}

export interface MessageListHandle {
  showNewest: () => void
}

/** Renders a message. Whether it needs a date or the sender's photo depends on the messages before and after it. */
type RenderMessage = (key: string, olderKey: string | undefined, newerKey: string | undefined) => ReactNode

export interface ListedMessageProps {
  messageKey: string
  olderKey: string | undefined
  newerKey: string | undefined
  renderMessage: RenderMessage
}

/** A message in the list. The message's content has its own subscription, so this component rarely rerenders. */
export const ListedMessage = memo((props: ListedMessageProps) => (
  <LocalErrorBoundary subject={props.messageKey}>
    <DrawnMessage {...props} />
  </LocalErrorBoundary>
))

/** Mounts the message again when the phone's time zone changes, so that the message's time is updated. */
const DrawnMessage = ({ messageKey, olderKey, newerKey, renderMessage }: ListedMessageProps) => (
  <Fragment key={useStream(timeZoneOffset$)}>{renderMessage(messageKey, olderKey, newerKey)}</Fragment>
)

/** How many messages are rendered when the chat opens. With more, this would take longer. */
const FIRST = 12
/** The highest number of messages that fit on the screen. */
export const MAX_MESSAGES_ON_SCREEN = Math.ceil((deviceHeight - headerHeightWithPadding) / scaleSize(40))

/**
 * Returns the range of messages to render, because rendering a whole long chat would be slow. The range is stored as
 * message keys, so that new messages don't shift it.
 */
export const useRenderedRange = (keys: readonly string[]) => {
  const [edges, setEdges] = useState<Edges>({ newest: { place: 0 }, oldest: { place: FIRST - 1 } })
  const from = placeOf(keys, edges.newest)
  const to = placeOf(keys, edges.oldest) + 1

  const show = (newFrom: number, newTo: number) => {
    if (keys.length === 0) return // doesn't change the rendered range until messages are loaded
    const oldest = Math.min(newTo, keys.length) - 1
    setEdges({
      newest: newFrom > 0 ? { place: newFrom, key: keys[newFrom] } : { place: 0 },
      oldest: { place: oldest, key: keys[oldest] },
    })
  }

  return { from, to, show, showNewest: () => show(0, MAX_MESSAGES_ON_SCREEN) }
}

interface Edge {
  place: number
  key?: string
}

interface Edges {
  newest: Edge
  oldest: Edge
}

const placeOf = (keys: readonly string[], { place, key }: Edge) => {
  const found = key === undefined ? -1 : keys.indexOf(key)
  return found < 0 ? place : found // if the message was deleted, returns its previous index
}
