import { type CSSProperties, startTransition, useEffect, useImperativeHandle, useRef } from 'react'
import { flushSync } from 'react-dom'
import { strings } from '@/resources/strings'
import { ListedMessage, useShownKeys } from './listed-messages'
import type * as native from './message-list'
import { NewsControl } from './news-control'

export type { MessageListHandle, MessageListProps } from './listed-messages'

/** How far beyond the screen rows are drawn, in heights of the list. */
const READY = 2
/** From where on older messages are asked for, in heights of the list. */
const NEAR = 0.7
/** More at once would be felt while scrolling. */
const STEP = 2
/** When the list rests, rows further than this many from those in sight go. */
const KEPT = 40

/**
 * The position is counted from the bottom here, so what comes in at the top moves nothing. The browser makes up for what
 * comes in at the bottom (`overflow-anchor`), unless the reader is there.
 */
export const MessageList: typeof native.MessageList = (props) => {
  const { keys, renderMessage, onNeedOlder, distance, newestEnd, oldestEnd, refresh, ref } = props
  const list = useRef<HTMLDivElement>(null)
  const rows = useRef<HTMLDivElement>(null)
  const askedAt = useRef<string>(undefined)
  const { from, to, show, showNewest } = useShownKeys(keys)

  /** In heights of the list. */
  const hidden = () => {
    if (!list.current) return { above: Infinity, below: Infinity }
    const { scrollHeight, clientHeight, scrollTop } = list.current
    return { above: (scrollHeight + scrollTop) / clientHeight - 1, below: -scrollTop / clientHeight }
  }

  const drawMore = () => {
    const { above, below } = hidden()
    if (below === 0 && from === 0 && to > 3 * KEPT) return startTransition(() => show(0, KEPT)) // so much has come in
    const isShort = { above: above < READY && to < keys.length, below: below < READY && from > 0 }
    if (!list.current || !(isShort.above || isShort.below)) return
    if (isShort.below && below === 0) list.current.scrollTop = -1 // at 0 the list would follow what comes in
    startTransition(() => (isShort.above ? show(from, to + STEP) : show(from - STEP, to)))
  }
  useEffect(() => {
    const next = requestAnimationFrame(drawMore)
    return () => cancelAnimationFrame(next)
  })

  const askForOlder = () => {
    const isNear = to === keys.length && hidden().above < NEAR
    if (isNear && askedAt.current !== keys.at(-1)) onNeedOlder()
    askedAt.current = isNear ? keys.at(-1) : undefined
  }

  const follow = () => {
    if (distance) distance.value = from * 50 - (list.current?.scrollTop ?? 0) // roughly, when newer rows aren't drawn
    drawMore()
    askForOlder()
  }

  const letGo = () => {
    if (!list.current || !rows.current || to - from < 3 * KEPT) return
    const { top } = list.current.getBoundingClientRect()
    const drawn = [...rows.current.children]
    const place = drawn.findIndex((row) => row.getBoundingClientRect().bottom > top)
    const yOf = () => drawn[place]?.getBoundingClientRect().top ?? 0

    const before = yOf()
    flushSync(() => show(Math.max(0, to - 1 - place - KEPT), to - 1 - place + KEPT))
    list.current.scrollTop += yOf() - before // the browser makes up for what comes, not for so much that goes
  }

  useImperativeHandle(ref, () => ({
    showNewest: () => {
      if (from > 0) flushSync(showNewest)
      list.current?.scrollTo({ top: 0, behavior: from > 0 ? 'instant' : 'smooth' })
    },
  }))

  return (
    <div ref={list} role="log" aria-label={strings.messages} style={listStyle} onScroll={follow} onScrollEnd={letGo}>
      {from === 0 && newestEnd}
      {refresh && <NewsControl {...refresh} list={list} />}
      <div ref={rows}>
        {keys
          .slice(from, to)
          .map((key, place) => (
            <div key={key} style={rowStyle}>
              <ListedMessage
                messageKey={key}
                olderKey={keys[from + place + 1]}
                newerKey={keys[from + place - 1]}
                renderMessage={renderMessage}
              />
            </div>
          ))
          .reverse()}
      </div>
      {oldestEnd}
    </div>
  )
}

const listStyle: CSSProperties = {
  display: 'flex',
  flex: 1,
  flexDirection: 'column-reverse',
  minHeight: 0,
  overflowX: 'hidden',
  overflowY: 'auto',
  overscrollBehavior: 'contain',
  scrollbarWidth: 'none',
}
const rowStyle: CSSProperties = { display: 'flex', flexDirection: 'column' }
