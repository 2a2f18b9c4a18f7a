import { useRef } from 'react'

/** Pages made of old `font` elements come with lines that overlap on a phone. */
const styleFix = `
var text = document.querySelector('font');
if (text) text.style.setProperty('line-height', 'normal', 'important');
true;`

const hasOneFragment = (uri?: string) => uri?.split('#').length === 2

/** A page opened at a fragment only scrolls there once it is loaded a second time. */
export const useWebViewWrapperController = (uri: string | undefined, reload: () => void) => {
  const hasLoaded = useRef(false)

  const onLoadEnd = () => {
    if (hasLoaded.current) return
    hasLoaded.current = true
    if (hasOneFragment(uri)) reload()
  }
  return { styleFix, onLoadEnd }
}
