import { type ComponentType, startTransition, useEffect, useState } from 'react'
import { whenRendered } from '@/platform/timing/when-rendered'

/**
 * A screen that comes in with what is known, such as a name and a face, also on slow phones. All else is made as soon as
 * that can be seen, and stands in the same places.
 */
export const withFastFirstRender = (Known: ComponentType, Whole: ComponentType) => () => {
  const [isSeen, setIsSeen] = useState(false)
  useEffect(() => whenRendered(() => startTransition(() => setIsSeen(true))), [])

  return isSeen ? <Whole /> : <Known />
}
