import { BehaviorSubject } from 'rxjs'

/** Whether a list is scrolled up over the scene. The totem shrinks then, and its room would only be in the way. */
export const isListOverScene$ = new BehaviorSubject(false)
