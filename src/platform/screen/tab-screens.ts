import type { ViewInstance } from 'react-native'
import { type Observable, of } from 'rxjs'

/** Shows another tab before its navigator does, if its screens are drawn already. */
export const showTabEarly = (_bar: ViewInstance | null, _index: number) => {}

/** From then on the navigator alone says what is shown. */
export const letNavigatorShowTabs = (_bar: ViewInstance | null, _index: number) => {}

/** Until then, what floats above the screens still belongs to the tab before. */
export const isTabShownEarly$: Observable<boolean> = of(false)
