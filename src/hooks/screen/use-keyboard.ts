import { useEffect, useState } from 'react'
import { onKeyboardHeight } from '@/platform/touch/keyboard'

/** The height of the on-screen keyboard, 0 while it is hidden. */
export const useKeyboard = () => {
  const [height, setHeight] = useState(0)

  useEffect(() => onKeyboardHeight(setHeight), [])
  return height
}
