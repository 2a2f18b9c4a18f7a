import { BehaviorSubject } from 'rxjs'
import type { ShownNotification } from './local-notification'

/** The notice in the banner. This is a separate file, so that the first screen doesn't load the code of all notices. */
export const shownNotification$ = new BehaviorSubject<ShownNotification | undefined>(undefined)
