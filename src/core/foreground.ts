import { filter, skip, skipWhile } from 'rxjs'
import { Session } from './session'

/** Whether the application is in front of the user, from when it first shows: that is the start, not a return. */
export const isInForeground$ = Session.active$.pipe(skipWhile((isActive) => !isActive))

/** The application shows, at the start or again. Also for those who began to listen while it was away. */
export const enteredForeground$ = Session.active$.pipe(skip(1), filter(Boolean))
