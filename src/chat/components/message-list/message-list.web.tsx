import isEqual from 'fast-deep-equal'
import {
  type CSSProperties,
  memo,
  startTransition,
  type UIEvent,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { flushSync } from 'react-dom'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { StaticView } from '@/platform/views/plain-views'
import { strings } from '@/resources/strings'
import { colors } from '@/resources/theme'
import { PullToRefresh } from './browser/pull-to-refresh'
import { createRowGrouper } from './browser/row-blocks'
import { getDistanceToOldestRow, getRowsToRender, reserveSpaceForRows } from './browser/rows-to-render'
import { scrollToNewest } from './browser/scroll-to-newest'
import { skeletonRowsStyle } from './browser/skeleton-rows'
import { ListedMessage, type ListedMessageProps, useRenderedRange } from './listed-messages'
import type * as native from './message-list'

export type { MessageListHandle, MessageListProps } from './listed-messages'

/** Calls `act` after the next frame, so that new rows are laid out before more are rendered. */
const afterFrame = (act: () => void) => {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(act)
  })
  return () => cancelAnimationFrame(frame)
}

/** In points. Larger scroll distances are reported as this value. */
const FURTHEST = 1000
/** A multiple of the list's height. From further away the list jumps to the newest message, without an animation. */
const LONG_WAY = 3
/** A multiple of the list's height. Older messages are fetched when the user is this close to the oldest loaded one. */
const NEAR = 0.7

/**
 * With `column-reverse`, the scroll position counts from the bottom, so older messages don't change it. Empty space
 * replaces rows that aren't rendered, so visible rows don't move.
 */
export const MessageList: typeof native.MessageList = (props) => {
  const { keys, renderMessage, onNeedOlder, distance, newestEnd, oldestEnd, refresh, ref } = props
  const list = useRef<HTMLDivElement>(null)
  const rows = useRef<HTMLDivElement>(null)
  const askedAt = useRef<string>(undefined)
  // Whether the user is at the newest message. Stored, because measuring the list while the user types is slow.
  const isAtEnd = useRef(true)
  const isLaidOut = useRef(false)
  const motion = useRef({ scrolled: 0, timeStamp: 0, speed: 0 })
  const isCalm = useReducedMotion()
  const [roomBelow, setRoomBelow] = useState(0)
  const [inBlocks] = useState(createRowGrouper)
  const { from, to, show, showNewest } = useRenderedRange(keys)

  /**
   * While the user is at the newest message, hides the blocks of rows far above the screen. So the browser doesn't have
   * to move them for each new message.
   */
  const hideFarBlocks = () => {
    if (!list.current || !rows.current) return
    const { top, height } = list.current.getBoundingClientRect()
    for (const block of rows.current.children as HTMLCollectionOf<HTMLElement>) {
      const isFar = isAtEnd.current && block.getBoundingClientRect().bottom < top - height / 2
      block.style.contentVisibility = isFar ? 'hidden' : 'visible'
    }
  }

  /**
   * Renders the rows for the scroll position, and removes distant ones. Near the oldest loaded message, requests older
   * ones.
   */
  const follow = () => {
    if (!list.current || !rows.current || !isLaidOut.current) return
    const shown = { from, to, count: keys.length, roomBelow }
    const { speed } = motion.current
    reserveSpaceForRows(shown, list.current, rows.current, speed)
    const next = getRowsToRender(shown, list.current, rows.current, speed)
    if (next) {
      isLaidOut.current = false
      startTransition(() => {
        setRoomBelow(next.roomBelow)
        show(next.from, next.to)
      })
    } else if (isAtEnd.current) hideFarBlocks()

    const isNear = to === keys.length && getDistanceToOldestRow(list.current, rows.current) < NEAR
    if (isNear && askedAt.current !== keys.at(-1)) onNeedOlder()
    askedAt.current = isNear ? keys.at(-1) : undefined
  }
  useEffect(() => {
    isLaidOut.current = false
    return afterFrame(() => {
      isLaidOut.current = true
      follow()
    })
  })

  const scroll = ({ timeStamp }: UIEvent) => {
    const scrolled = -(list.current?.scrollTop ?? 0)
    const before = motion.current
    const speed = (scrolled - before.scrolled) / Math.max(1, timeStamp - before.timeStamp)
    motion.current = { scrolled, timeStamp, speed }
    const wasAtEnd = isAtEnd.current
    isAtEnd.current = scrolled === 0
    if (wasAtEnd && !isAtEnd.current) hideFarBlocks()
    if (distance) distance.value = Math.min(scrolled, FURTHEST)
    follow()
  }

  const rest = () => {
    motion.current.speed = 0
    follow()
  }

  useImperativeHandle(ref, () => ({
    showNewest: () => {
      if (!list.current || (from === 0 && isAtEnd.current)) return
      const isShortWay = -list.current.scrollTop < LONG_WAY * list.current.clientHeight
      if (from === 0 && !isCalm && isShortWay) return scrollToNewest(list.current)
      flushSync(() => {
        setRoomBelow(0)
        showNewest()
      })
      list.current.scrollTop = 0
    },
  }))

  return (
    <div ref={list} role="log" aria-label={strings.messages} style={listStyle} onScroll={scroll} onScrollEnd={rest}>
      {newestEnd}
      {refresh && <PullToRefresh {...refresh} list={list} />}
      <div style={to < keys.length ? { ...roomStyle, ...skeletonRowsStyle } : roomStyle}>
        <div ref={rows} style={rowsStyle}>
          {inBlocks(keys.slice(from, to), to >= keys.length)
            .map(({ id, keys: inBlock }, place, blocks) => (
              <RowsBlock
                key={id}
                keys={inBlock}
                olderKey={blocks[place + 1]?.keys[0] ?? keys[to]}
                newerKey={blocks[place - 1]?.keys.at(-1) ?? keys[from - 1]}
                renderMessage={renderMessage}
              />
            ))
            .reverse()}
        </div>
        <div style={{ flexShrink: 0, height: from > 0 ? roomBelow : 0, ...noScrollAnchor }} />
      </div>
      {oldestEnd}
    </div>
  )
}

interface RowsBlockProps extends Omit<ListedMessageProps, 'messageKey'> {
  keys: readonly string[]
}

const RowsBlock = memo(({ keys, olderKey, newerKey, renderMessage }: RowsBlockProps) => {
  // The oldest loaded message can shrink when an older one is added, so it can't be the browser's scroll anchor.
  const [wasOldest] = useState(olderKey === undefined)
  return (
    <div style={wasOldest ? { ...blockStyle, ...noScrollAnchor } : blockStyle}>
      {keys
        .map((key, place) => (
          <StaticView key={key}>
            <ListedMessage
              messageKey={key}
              olderKey={keys[place + 1] ?? olderKey}
              newerKey={keys[place - 1] ?? newerKey}
              renderMessage={renderMessage}
            />
          </StaticView>
        ))
        .reverse()}
    </div>
  )
}, isEqual)

/** The size of the list doesn't depend on its content, so a new row causes no layout outside the list. */
const listStyle: CSSProperties = {
  contain: 'strict',
  display: 'flex',
  flexDirection: 'column-reverse',
  inset: 0,
  overflowX: 'hidden',
  overflowY: 'auto',
  overscrollBehavior: 'contain',
  position: 'absolute',
  scrollbarWidth: 'none',
}
/** Excludes an element from the browser's scroll anchoring. */
const noScrollAnchor: CSSProperties = { overflowAnchor: 'none' }
const roomStyle: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flexShrink: 0,
  justifyContent: 'flex-end',
}
const rowsStyle: CSSProperties = { backgroundColor: colors.background, flexShrink: 0 }
/** With `contain`, a change in one block doesn't change the layout inside the others. */
const blockStyle: CSSProperties = { contain: 'layout style', containIntrinsicHeight: 'auto 400px', flexShrink: 0 }
