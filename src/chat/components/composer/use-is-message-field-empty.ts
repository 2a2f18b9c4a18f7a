import { startTransition, useEffect, useState } from 'react'
import type { MessageComposition } from './message-composition'

/** Whether nothing is written, for what only looks different then. It can wait until the letter stands in the field. */
export const useIsMessageFieldEmpty = (composition: MessageComposition) => {
  const [isEmpty, setIsEmpty] = useState(composition.now.text === '')
  useEffect(() => {
    const following = composition.isEmpty$.subscribe((value) => startTransition(() => setIsEmpty(value)))
    return () => following.unsubscribe()
  }, [composition])
  return isEmpty
}
