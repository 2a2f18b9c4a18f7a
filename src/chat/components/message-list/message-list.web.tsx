import isEqual from 'fast-deep-equal'
import { type CSSProperties, memo, startTransition, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { FlowView } from '@/platform/views/plain-views'
import { strings } from '@/resources/strings'
import { createBlocks } from './browser/blocks'
import { glideToNewest } from './browser/glide-to-newest'
import { NewsControl } from './browser/news-control'
import { ListedMessage, type ListedMessageProps, useShownKeys } from './listed-messages'
import type * as native from './message-list'

export type { MessageListHandle, MessageListProps } from './listed-messages'

/** How far beyond the screen rows are drawn, in heights of the list. */
const READY = 2
/** From where on older messages are asked for, in heights of the list. */
const NEAR = 0.7
/** More at once would be felt while scrolling. */
const STEP = 4
/** The same when the reader was faster and looks at an empty place. */
const LONG_STEP = 12
/** In points. The rows' room grows by as much: each time a list changes its height the browser looks at all of it. */
const ROOM = 2000
/** Nobody asks whether somebody is further from the newest message than this, in points. */
const FURTHEST = 1000
/** In heights of the list. Who is further from the newest message is there at once: on the way rows would come and go. */
const LONG_WAY = 3
/** When the list rests, rows further than this many from those in sight go. */
const KEPT = 40

/** Calls back after the next frame: rows that have just been made are laid out before others are. */
const afterFrame = (act: () => void) => {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(act)
  })
  return () => cancelAnimationFrame(frame)
}

/**
 * The position is counted from the bottom here, so what comes in at the top moves nothing. The browser makes up for what
 * comes in at the bottom (`overflow-anchor`), unless the reader is there.
 */
export const MessageList: typeof native.MessageList = (props) => {
  const { keys, renderMessage, onNeedOlder, distance, newestEnd, oldestEnd, refresh, ref } = props
  const list = useRef<HTMLDivElement>(null)
  const rows = useRef<HTMLDivElement>(null)
  const askedAt = useRef<string>(undefined)
  const isAtEnd = useRef(true) // asked for as somebody writes, when the browser would have to measure all anew
  const isLaidOut = useRef(false)
  const isCalm = useReducedMotion()
  const [room, setRoom] = useState(0)
  const [inBlocks] = useState(createBlocks)
  const { from, to, show, showNewest } = useShownKeys(keys)

  /** In heights of the list. */
  const hidden = () => {
    const oldest = rows.current?.firstElementChild
    if (!list.current || !oldest) return { above: Infinity, below: Infinity }
    const { clientHeight, scrollTop } = list.current
    const above = list.current.getBoundingClientRect().top - oldest.getBoundingClientRect().top
    return { above: above / clientHeight, below: -scrollTop / clientHeight }
  }

  /** While the list rests at its newest end, the browser needn't care for what is far above: a new row moves all others. */
  const putFarAway = () => {
    if (!list.current || !rows.current) return
    const { top, height } = list.current.getBoundingClientRect()
    for (const block of rows.current.children as HTMLCollectionOf<HTMLElement>) {
      const isFar = isAtEnd.current && block.getBoundingClientRect().bottom < top - height / 2
      block.style.contentVisibility = isFar ? 'hidden' : 'visible'
    }
  }

  const drawMore = () => {
    const { above, below } = hidden()
    if (below === 0 && from === 0 && to > 3 * KEPT) return startTransition(() => show(0, KEPT)) // so much has come in
    const isShort = { above: above < READY && to < keys.length, below: below < READY && from > 0 }
    if (!list.current) return
    if (!isShort.above && !isShort.below) return isAtEnd.current ? putFarAway() : undefined
    if (isShort.below && below === 0) list.current.scrollTop = -1 // at 0 the list would follow what comes in
    if (!isShort.above) return startTransition(() => show(from - STEP, to))
    const height = (above + 1 + below) * list.current.clientHeight
    startTransition(() => {
      setRoom(ROOM * Math.ceil(height / ROOM + 0.25)) // never with newer rows: the browser wouldn't make up for them
      show(from, to + (above < 0 ? LONG_STEP : STEP))
    })
  }
  useEffect(() => {
    isLaidOut.current = false
    return afterFrame(() => {
      isLaidOut.current = true
      drawMore()
    })
  })

  const askForOlder = () => {
    const isNear = to === keys.length && hidden().above < NEAR
    if (isNear && askedAt.current !== keys.at(-1)) onNeedOlder()
    askedAt.current = isNear ? keys.at(-1) : undefined
  }

  const follow = () => {
    const scrolled = -(list.current?.scrollTop ?? 0)
    const wasAtEnd = isAtEnd.current
    isAtEnd.current = scrolled === 0
    if (wasAtEnd && !isAtEnd.current) putFarAway()
    if (distance) distance.value = Math.min(from * 50 + scrolled, FURTHEST) // roughly, when newer rows aren't drawn
    if (isLaidOut.current) drawMore()
    askForOlder()
  }

  const letGo = () => {
    if (!list.current || !rows.current || to - from < 3 * KEPT) return
    const { top } = list.current.getBoundingClientRect()
    const drawn = [...rows.current.children].flatMap((block) => [...block.children])
    const place = drawn.findIndex((row) => row.getBoundingClientRect().bottom > top)
    const yOf = () => drawn[place]?.getBoundingClientRect().top ?? 0

    const before = yOf()
    flushSync(() => show(Math.max(0, to - 1 - place - KEPT), to - 1 - place + KEPT))
    list.current.scrollTop += yOf() - before // the browser makes up for what comes, not for so much that goes
  }

  useImperativeHandle(ref, () => ({
    showNewest: () => {
      if (!list.current || (from === 0 && isAtEnd.current)) return
      if (from === 0 && !isCalm && hidden().below < LONG_WAY) return glideToNewest(list.current)
      flushSync(showNewest)
      list.current.scrollTop = 0
    },
  }))

  return (
    <div ref={list} role="log" aria-label={strings.messages} style={listStyle} onScroll={follow} onScrollEnd={letGo}>
      {from === 0 && newestEnd}
      {refresh && <NewsControl {...refresh} list={list} />}
      <div ref={rows} style={{ ...rowsStyle, minHeight: to < keys.length ? room : 0 }}>
        {inBlocks(keys.slice(from, to))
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
      {oldestEnd}
    </div>
  )
}

interface RowsBlockProps extends Omit<ListedMessageProps, 'messageKey'> {
  keys: readonly string[]
}

const RowsBlock = memo(
  ({ keys, olderKey, newerKey, renderMessage }: RowsBlockProps) => (
    <div style={blockStyle}>
      {keys
        .map((key, place) => (
          <FlowView key={key}>
            <ListedMessage
              messageKey={key}
              olderKey={keys[place + 1] ?? olderKey}
              newerKey={keys[place - 1] ?? newerKey}
              renderMessage={renderMessage}
            />
          </FlowView>
        ))
        .reverse()}
    </div>
  ),
  isEqual,
)

/** Its size comes from outside and never from what is in it, so that a new row lays out nothing but the list. */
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
const rowsStyle: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flexShrink: 0,
  justifyContent: 'flex-end',
}
/** Contained, so that the browser draws nothing in it again because others come. */
const blockStyle: CSSProperties = { contain: 'layout style', containIntrinsicHeight: 'auto 400px', flexShrink: 0 }
