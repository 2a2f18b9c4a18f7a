import {
  type ComponentType,
  type CSSProperties,
  isValidElement,
  memo,
  type ReactElement,
  startTransition,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { View } from 'react-native'
import { whenIdle } from '@/platform/timing/when-idle'
import { keepPressOnButton } from './browser/keep-press-on-button'
import { findFirstVisibleIndex, type ScrollAnchor } from './browser/scroll-anchor'
import { watchScrolling } from './browser/watch-scrolling'
import type * as native from './long-list'

/**
 * While the list scrolls, rows up to this distance from the visible ones are rendered. 1 is the length of the list's
 * visible part.
 */
const READY = 1
/** How many rows to render at first. This is enough to fill any screen. */
const FIRST = 16
/** How many rows to add at each end in one render. More rows would make scrolling less smooth. */
const STEP = 8
/** Limits how many rows stay rendered after the user has scrolled past them. More rows would slow down each render. */
const BEHIND = 64

interface Rows {
  from: number
  to: number
}

const between = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value))

/**
 * Returns which rows to render next. These include the visible rows, and are one step closer to `goal`. If no visible
 * row is rendered yet, returns only the visible rows.
 */
const nextRows = (drawn: Rows, goal: Rows, seen: Rows): Rows => {
  const hasJumped = seen.from >= drawn.to || seen.to <= drawn.from
  if (hasJumped && seen.from < seen.to) return seen
  return {
    from: Math.min(seen.from, between(goal.from, drawn.from - STEP, drawn.from + STEP)),
    to: Math.max(seen.to, between(goal.to, drawn.to - STEP, drawn.to + STEP)),
  }
}

const down = { scroll: 'scrollTop', length: 'clientHeight', offset: 'offsetTop', start: 'top' } as const
const across = { scroll: 'scrollLeft', length: 'clientWidth', offset: 'offsetLeft', start: 'left' } as const

/** Renders only a few rows at a time, so that slow browsers scroll smoothly. All rows have the size `rowSize`. */
export const LongList = <Item,>(props: native.LongListProps<Item>) => {
  const { data, keyExtractor, renderItem, rowSize, horizontal, extraData, ListHeaderComponent } = props
  const columns = props.numColumns ?? 1
  const way = horizontal ? across : down
  const list = useRef<HTMLDivElement>(null)
  const rows = useRef<HTMLDivElement>(null)
  const cover = useRef<HTMLDivElement>(null)
  const first = useRef<ScrollAnchor>({ index: 0, around: [] })
  const askedAt = useRef(0)
  const isMoving = useRef(false)
  const [drawn, setDrawn] = useState({ from: 0, to: FIRST })
  const length = Math.ceil(data.length / columns) * rowSize

  const keyAt = (index: number) => {
    const item = data[index]
    return item === undefined ? undefined : keyExtractor(item)
  }

  /** Unless the list is at its start, keeps the visible rows in place when rows before them are added or removed. */
  const keepPlace = useEffectEvent(() => {
    // A list behind another screen has no size. When the list is visible again, this function runs again.
    if (!list.current?.[way.length]) return
    const index = findFirstVisibleIndex(first.current, data.map(keyExtractor))
    const moved = Math.floor(index / columns) - Math.floor(first.current.index / columns)
    first.current = { ...first.current, index }
    if (moved !== 0) list.current[way.scroll] += moved * rowSize
  })

  const follow = useEffectEvent(() => {
    const shown = list.current?.[way.length]
    if (!list.current || !rows.current || !shown) return // does nothing while another screen covers the list
    const from = (list.current[way.scroll] - rows.current[way.offset]) / rowSize
    const to = from + shown / rowSize
    const row = Math.max(0, Math.floor(from))
    const index = Math.floor(first.current.index / columns) === row ? first.current.index : row * columns
    first.current = { index, around: from > 0 ? [index - 1, index, index + 1].map(keyAt) : [] }

    const count = Math.ceil(data.length / columns)
    const around = (rowsBeyond: number): Rows => ({
      from: between(Math.floor((from - rowsBeyond) / STEP) * STEP, 0, count),
      // `to` may be greater than the number of rows. Then the last row stays rendered when a row is added at the top.
      to: between(Math.ceil((to + rowsBeyond) / STEP) * STEP, 0, count + STEP),
    })
    const near = around(READY * (to - from))
    const far = around(Math.max(READY * (to - from), props.rowsAhead ?? 0))
    // While the list scrolls, rows that are no longer visible stay rendered for a while, because removing them takes
    // time.
    const needed = {
      from: Math.min(near.from, near.to > drawn.to ? Math.max(drawn.from, near.from - BEHIND) : drawn.from),
      to: Math.max(near.to, near.from < drawn.from ? Math.min(drawn.to, near.to + BEHIND) : drawn.to),
    }
    const next = nextRows(drawn, isMoving.current ? needed : far, around(0))
    if (next.from !== drawn.from || next.to !== drawn.to) startTransition(() => setDrawn(next))

    const last = Math.min(data.length, Math.ceil(to) * columns) - 1
    if (last >= 0) props.onViewableItemsChanged?.({ viewableItems: [{ index: row * columns }, { index: last }] })
    const isNearEnd = length - to * rowSize < (props.onEndReachedThreshold ?? 0) * shown
    if (!isNearEnd || askedAt.current === data.length) return
    askedAt.current = data.length
    props.onEndReached?.()
  })

  const [followSoon] = useState(() => oncePerFrame(() => follow()))

  useEffect(() => {
    if (!list.current || !cover.current) return
    const observer = new ResizeObserver(() => {
      keepPlace()
      follow()
    })
    observer.observe(list.current)
    const stopMotion = watchScrolling(list.current, cover.current, (moves) => {
      isMoving.current = moves
      followSoon()
    })
    const leavePresses = keepPressOnButton(list.current)
    return () => {
      observer.disconnect()
      stopMotion()
      leavePresses()
    }
  }, [followSoon])

  // biome-ignore lint/correctness/useExhaustiveDependencies: checks after each change of `drawn` if rows are missing
  useEffect(() => (isMoving.current ? followSoon() : whenIdle(() => follow())), [drawn, followSoon])

  // biome-ignore lint/correctness/useExhaustiveDependencies: has to run whenever the rows have changed
  useLayoutEffect(() => {
    keepPlace()
    follow()
  }, [data, columns, rowSize, way])

  // Memoized, so that scrolling doesn't render the header again.
  const header = useMemo(() => partOf(ListHeaderComponent), [ListHeaderComponent])
  const start = drawn.from * columns
  const cells = data.slice(start, drawn.to * columns).map((item, place) => {
    const column = (start + place) % columns
    return (
      <Cell
        key={keyExtractor(item)}
        item={item}
        extraData={extraData}
        renderItem={renderItem as CellProps['renderItem']}
        isAcross={horizontal === true}
        start={Math.floor((start + place) / columns) * rowSize}
        size={rowSize}
        column={column / columns}
        width={1 / columns}
      />
    )
  })

  return (
    <div ref={list} style={{ ...scroller, ...(horizontal && sideways), ...(props.scrollEnabled === false && still) }}>
      <View style={[horizontal && { alignSelf: 'flex-start', flexDirection: 'row' }, props.contentContainerStyle]}>
        {header && <View style={props.ListHeaderComponentStyle}>{header}</View>}
        {data.length === 0 && partOf(props.ListEmptyComponent)}
        <div
          ref={rows}
          style={{
            contain: 'layout size',
            position: 'relative',
            ...(horizontal ? { width: length } : { height: length }),
          }}
        >
          {cells}
          <div ref={cover} style={covering} />
        </div>
        {partOf(props.ListFooterComponent)}
      </View>
    </div>
  )
}

const oncePerFrame = (act: () => void) => {
  let isWaiting = false
  return () => {
    if (isWaiting) return
    isWaiting = true
    requestAnimationFrame(() => {
      isWaiting = false
      act()
    })
  }
}

const covering: CSSProperties = { inset: 0, pointerEvents: 'none', position: 'absolute', zIndex: 1 }

const partOf = (Part: ComponentType | ReactElement | null | undefined) =>
  !Part || isValidElement(Part) ? Part : <Part />

interface CellProps {
  item: unknown
  extraData: unknown
  renderItem: (row: { item: unknown }) => ReactElement
  isAcross: boolean
  start: number
  size: number
  /** The column's left edge and width, relative to the width of the list, from 0 to 1. */
  column: number
  width: number
}

const Cell = memo(
  ({ item, renderItem, isAcross, start, size, column, width }: CellProps) => (
    <div
      style={
        // Rows of a horizontal list have no height, so `contain: paint` would hide their content.
        isAcross
          ? { ...cell, contain: 'layout size style', left: start, width: size }
          : { ...cell, height: size, left: `${100 * column}%`, top: start, width: `${100 * width}%` }
      }
    >
      {renderItem({ item })}
    </div>
  ),
  (before, now) =>
    before.item === now.item &&
    before.extraData === now.extraData &&
    before.start === now.start &&
    before.column === now.column,
)

const scroller: CSSProperties = {
  flex: 1,
  minHeight: 0,
  overflowX: 'hidden',
  overflowY: 'auto',
  overscrollBehavior: 'contain',
  transform: 'translateZ(0)', // makes the browser scroll the list in a separate thread
}
const sideways: CSSProperties = {
  display: 'flex', // allows content that is wider than the list
  overflowX: 'auto',
  overflowY: 'hidden',
  overscrollBehaviorY: 'auto',
}
/**
 * Don't use `overflow` here. When React removes `overflow`, it also removes `overflowX` and `overflowY`. Then the list
 * could never be scrolled again.
 */
const still: CSSProperties = { overflowX: 'hidden', overflowY: 'hidden' }
const cell: CSSProperties = {
  contain: 'strict', // keeps browsers from painting rows outside the visible area
  display: 'flex',
  flexDirection: 'column',
  position: 'absolute',
}
