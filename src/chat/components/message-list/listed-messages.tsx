import { Fragment, memo, type ReactElement, type ReactNode, type Ref, useState } from 'react'
import type { SharedValue } from 'react-native-reanimated'
import { LocalErrorBoundary } from '@/components/error-boundary/local-error-boundary'
import { timeZoneOffset$ } from '@/core/time-zone'
import { useStream } from '@/hooks/use-stream'
import { deviceHeight, scaleSize } from '@/resources/theme'
import { headerHeightWithPadding } from '../header-sizes'

export interface MessageListProps {
  /** All that are held, the newest first. */
  keys: readonly string[]
  /** Draws one message. Hand in the same function each time. */
  renderMessage: RenderMessage
  /** The reader comes near the oldest one held. */
  onNeedOlder: () => void
  /** Follows how far the reader is from the newest message. */
  distance?: SharedValue<number>
  /** Below the newest message, and above the oldest. They scroll along. */
  newestEnd?: ReactElement
  oldestEnd?: ReactElement
  /** Pulling the list on at its newest end asks for news. */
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

/** Its neighbours tell whether a day begins here, and whether somebody else goes on. */
type RenderMessage = (key: string, olderKey: string | undefined, newerKey: string | undefined) => ReactNode

export interface ListedMessageProps {
  messageKey: string
  olderKey: string | undefined
  newerKey: string | undefined
  renderMessage: RenderMessage
}

/** Drawn again only when it gets another neighbour: what is in it follows its message by itself. */
export const ListedMessage = memo((props: ListedMessageProps) => (
  <LocalErrorBoundary subject={props.messageKey}>
    <DrawnMessage {...props} />
  </LocalErrorBoundary>
))

/** Mounted again in another time zone, because a message shows its time, but renders again only when it changes. */
const DrawnMessage = ({ messageKey, olderKey, newerKey, renderMessage }: ListedMessageProps) => (
  <Fragment key={useStream(timeZoneOffset$)}>{renderMessage(messageKey, olderKey, newerKey)}</Fragment>
)

/** A chat opens with these: more would hold it up. */
const FIRST = 12
/** Of the shortest messages, with the gap between them. */
export const MAX_MESSAGES_ON_SCREEN = Math.ceil((deviceHeight - headerHeightWithPadding) / scaleSize(40))

/**
 * The part of a chat that is drawn, so that a new message costs the same however many are held. It opens with the newest
 * and lies between two messages, not between two numbers: what arrives at either end of the chat moves nothing.
 */
export const useRenderedRange = (keys: readonly string[]) => {
  const [edges, setEdges] = useState<Edges>({ newest: { place: 0 }, oldest: { place: FIRST - 1 } })
  const from = placeOf(keys, edges.newest)
  const to = placeOf(keys, edges.oldest) + 1

  const show = (newFrom: number, newTo: number) => {
    if (keys.length === 0) return // they are still being read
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
  return found < 0 ? place : found // its message was deleted
}
