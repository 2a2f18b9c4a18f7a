import { BehaviorSubject } from 'rxjs'
import type { ShownNotification } from './local-notification'

/** What the banner shows now. It stands alone because the first screen needs the banner's place, and no notices yet. */
export const shownNotification$ = new BehaviorSubject<ShownNotification | undefined>(undefined)
