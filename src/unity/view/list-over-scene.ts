import { BehaviorSubject } from 'rxjs'

/** Whether the user has scrolled a list over the 3D view. The totem's room is hidden during this time. */
export const isListOverScene$ = new BehaviorSubject(false)
