import { useEffect, useRef } from 'react'
import { announceToScreenReader } from '@/platform/screen/announce-to-screen-reader'
import { useIsScreenFocused } from './use-is-screen-focused'

/** Has phones say a text as soon as it appears in front, and again when it is another one. Browsers go by its role. */
export const useAnnounceText = (text: string) => {
  const isInFront = useIsScreenFocused()
  const said = useRef('')

  useEffect(() => {
    if (!isInFront || text === said.current) return
    said.current = text
    if (text !== '') announceToScreenReader(text)
  }, [text, isInFront])
}
