import { startTransition, useEffect, useState } from 'react'
import type { MessageComposition } from './message-composition'

/** Whether the message field is empty. The value can be a little late, so only use it for appearance. */
export const useIsMessageFieldEmpty = (composition: MessageComposition) => {
  const [isEmpty, setIsEmpty] = useState(composition.now.text === '')
  useEffect(() => {
    const following = composition.isEmpty$.subscribe((value) => startTransition(() => setIsEmpty(value)))
    return () => following.unsubscribe()
  }, [composition])
  return isEmpty
}
