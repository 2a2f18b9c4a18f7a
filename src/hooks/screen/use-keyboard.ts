import { useEffect, useState } from 'react'
import { onKeyboardHeight } from '@/platform/touch/keyboard'

/** For screens that open while the keyboard stays, as from the sign-in to a lost password: they aren't told. */
let lastHeight = 0
onKeyboardHeight((height) => {
  lastHeight = height
})

/** What the on-screen keyboard covers above the room that is left for the system's bars, 0 while it is hidden. */
export const useKeyboard = () => {
  const [height, setHeight] = useState(lastHeight)

  useEffect(() => onKeyboardHeight(setHeight), [])
  return height
}
