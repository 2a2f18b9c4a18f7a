import { useEffect, useState } from 'react'
import { onKeyboardHeight } from '@/platform/touch/keyboard'

/**
 * The keyboard's current height. A new screen needs this value, because it receives no event about an open keyboard.
 */
let lastHeight = 0
onKeyboardHeight((height) => {
  lastHeight = height
})

/** The height of the on-screen keyboard, without the space for the system's bars. 0 while the keyboard is hidden. */
export const useKeyboard = () => {
  const [height, setHeight] = useState(lastHeight)

  useEffect(() => onKeyboardHeight(setHeight), [])
  return height
}
