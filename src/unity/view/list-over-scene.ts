import { BehaviorSubject } from 'rxjs'

/** Whether a list is scrolled up over the scene. Its room is taken away then: a smaller view would show the edges. */
export const isListOverScene$ = new BehaviorSubject(false)
