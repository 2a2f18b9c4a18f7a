import { filter, skip, skipWhile } from 'rxjs'
import { Session } from './session'

/** Emits whether the application is in the foreground. The first emitted value is always true. */
export const isInForeground$ = Session.active$.pipe(skipWhile((isActive) => !isActive))

/** Emits each time the application comes to the foreground. New subscribers don't receive the current state. */
export const enteredForeground$ = Session.active$.pipe(skip(1), filter(Boolean))
