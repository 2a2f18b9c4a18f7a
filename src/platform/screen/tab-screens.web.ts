import { BehaviorSubject } from 'rxjs'
import type * as native from './tab-screens'

/** Beside their bar the tabs lie above each other, each with its screens in a frame. */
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

/** All that changes with the tab takes a slow browser many frames, what stands there already takes one. */
export const showTabEarly: typeof native.showTabEarly = (bar, index) => {
  const tabs = tabsBeside(bar)
  const content = tabs[index]?.content
  if (!content || content.style.display === 'none') return // as React hides what it hasn't drawn yet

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
