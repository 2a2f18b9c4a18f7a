import { useRef } from 'react'

/** A script for web pages on phones. Without it, the lines of text in old `font` elements overlap. */
const styleFix = `
var text = document.querySelector('font');
if (text) text.style.setProperty('line-height', 'normal', 'important');
true;`

const hasOneFragment = (uri?: string) => uri?.split('#').length === 2

/**
 * Reloads a page once if its URL has a fragment (`#…`), because the page scrolls to the fragment only after a reload.
 */
export const useWebViewWrapperController = (uri: string | undefined, reload: () => void) => {
  const hasLoaded = useRef(false)

  const onLoadEnd = () => {
    if (hasLoaded.current) return
    hasLoaded.current = true
    if (hasOneFragment(uri)) reload()
  }
  return { styleFix, onLoadEnd }
}
