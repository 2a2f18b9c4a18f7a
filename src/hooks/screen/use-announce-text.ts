import { useEffect, useRef } from 'react'
import { announceToScreenReader } from '@/platform/screen/announce-to-screen-reader'
import { useIsScreenFocused } from './use-is-screen-focused'

/** Makes the screen reader say a text when it appears or changes. If the screen isn't focused, waits until it is. */
export const useAnnounceText = (text: string) => {
  const isFocused = useIsScreenFocused()
  const said = useRef('')

  useEffect(() => {
    if (!isFocused || text === said.current) return
    said.current = text
    if (text !== '') announceToScreenReader(text)
  }, [text, isFocused])
}
