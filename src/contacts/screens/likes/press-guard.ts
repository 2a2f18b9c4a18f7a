import { BehaviorSubject } from 'rxjs'
import { hasTimePassed } from '@/core/utilities/has-time-passed'

/** Nobody sees that cards have moved, and aims anew, in less time. */
const REACTION = 350
/** Whoever hasn't pressed for that long isn't about to press the next card. */
const PAUSE = 1000

export type PressGuard = ReturnType<typeof createPressGuard>

/** Minds presses on cards that come and go. */
export const createPressGuard = () => {
  const isPressing$ = new BehaviorSubject(false)
  let shown: readonly string[] = []
  let movedAt = Number.NEGATIVE_INFINITY
  let pause: ReturnType<typeof setTimeout> | undefined

  return {
    /** As long as that is so, the cards had better stay where they are. */
    isPressing$,
    follow: (userIds: readonly string[]) => {
      if (shown.some((userId, place) => userId !== userIds[place])) movedAt = Date.now()
      shown = userIds
    },
    /** Tells whether a press means whom it hits: right after cards have moved, it was meant for who stood there before. */
    press: () => {
      if (!hasTimePassed(movedAt, REACTION)) return false
      clearTimeout(pause)
      pause = setTimeout(() => isPressing$.next(false), PAUSE)
      isPressing$.next(true)
      return true
    },
  }
}

/** Cards as they stood, and beneath them those that have been read since. */
export const keepCardPositions = (before: readonly string[], now: readonly string[]) => {
  const stood = new Set(before)
  return [...before, ...now.slice(now.findLastIndex((userId) => stood.has(userId)) + 1)]
}
