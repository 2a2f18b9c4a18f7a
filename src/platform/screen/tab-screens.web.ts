import { BehaviorSubject } from 'rxjs'
import type * as native from './tab-screens'

/** Returns the elements of all tabs. Their parent is the element before the tab bar. */
const tabsBeside = (bar: unknown) => {
  const frames = bar instanceof HTMLElement ? [...(bar.previousElementSibling?.children ?? [])] : []
  return frames.map((frame) => ({
    frame: frame as HTMLElement,
    screens: frame.firstElementChild as HTMLElement | null,
    content: frame.firstElementChild?.firstElementChild?.firstElementChild as HTMLElement | null | undefined,
  }))
}

const bringForward = (tabs: ReturnType<typeof tabsBeside>, index: number) => {
  for (const [place, { frame }] of tabs.entries()) frame.style.zIndex = place === index ? '0' : '-1'
}

const isShownAhead = new BehaviorSubject(false)
export const isTabShownEarly$: typeof native.isTabShownEarly$ = isShownAhead

/** Shows the new tab within one frame. In a slow browser, the navigator takes many frames. */
export const showTabEarly: typeof native.showTabEarly = (bar, index) => {
  const tabs = tabsBeside(bar)
  const content = tabs[index]?.content
  // Does nothing if the tab isn't rendered yet. React hides such a tab with `display: none`.
  if (!content || content.style.display === 'none') return

  bringForward(tabs, index)
  for (const [place, { screens }] of tabs.entries()) {
    screens?.style.setProperty('content-visibility', place === index ? 'visible' : 'hidden')
  }
  isShownAhead.next(true)
}

export const letNavigatorShowTabs: typeof native.letNavigatorShowTabs = (bar, index) => {
  const tabs = tabsBeside(bar)
  bringForward(tabs, index)
  for (const { screens } of tabs) screens?.style.removeProperty('content-visibility')
  isShownAhead.next(false)
}
