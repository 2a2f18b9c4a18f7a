import { useEffect, useRef } from 'react'

/** The value from the previous render. Undefined in the first one. */
export const usePrevious = <Value>(value: Value) => {
  const previous = useRef<Value>(undefined)

  useEffect(() => {
    previous.current = value
  })
  return previous.current
}
