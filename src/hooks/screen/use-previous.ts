import { useEffect, useRef } from 'react'

/** What the same screen passed when it was last drawn; nothing on the first draw. */
export const usePrevious = <Value>(value: Value) => {
  const previous = useRef<Value>(undefined)

  useEffect(() => {
    previous.current = value
  })
  return previous.current
}
