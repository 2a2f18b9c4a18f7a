import { FlashList } from '@shopify/flash-list'
import { Activity, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type * as native from './long-list'

/** In a browser, a screen behind others has no size, and the list would draw all its rows there. So it rests. */
export const LongList = <Item,>(props: native.LongListProps<Item>) => {
  const frame = useRef<HTMLDivElement>(null)
  const [hasRoom, setHasRoom] = useState(true)

  useLayoutEffect(() => {
    if (!frame.current) return
    const look = () => setHasRoom(frame.current?.clientWidth !== 0)
    const observer = new ResizeObserver(() => flushSync(look)) // before the list itself hears of it
    observer.observe(frame.current)
    return () => observer.disconnect()
  }, [])

  return (
    <div ref={frame} style={{ display: 'flex', flex: 1, minHeight: 0 }}>
      <Activity mode={hasRoom ? 'visible' : 'hidden'}>
        <FlashList {...props} />
      </Activity>
    </div>
  )
}
