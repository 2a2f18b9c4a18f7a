import type { ViewInstance } from 'react-native'
import { type Observable, of } from 'rxjs'

/**
 * In browsers, shows the pressed tab at once, before the navigator does. This works only if the tab was rendered
 * before.
 */
export const showTabEarly = (_bar: ViewInstance | null, _index: number) => {}

/** Call this when the navigator has opened the new tab. Ends the effect of `showTabEarly`. */
export const letNavigatorShowTabs = (_bar: ViewInstance | null, _index: number) => {}

/**
 * Whether `showTabEarly` shows a tab that the navigator hasn't opened yet. Meanwhile, the previous tab's controls are
 * hidden.
 */
export const isTabShownEarly$: Observable<boolean> = of(false)
