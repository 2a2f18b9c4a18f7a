import { type ComponentType, startTransition, useEffect, useState } from 'react'
import { whenRendered } from '@/platform/timing/when-rendered'

/**
 * Creates a screen that opens fast. The screen first renders `Known` with data that is already loaded, and then
 * `Whole`. Both components need the same layout.
 */
export const withFastFirstRender = (Known: ComponentType, Whole: ComponentType) => () => {
  const [isSeen, setIsSeen] = useState(false)
  useEffect(() => whenRendered(() => startTransition(() => setIsSeen(true))), [])

  return isSeen ? <Whole /> : <Known />
}
