import { BehaviorSubject } from 'rxjs'
import { hasTimePassed } from '@/core/utilities/has-time-passed'

/** In ms. After cards have moved, presses are ignored for this time. The user needs it to notice the change. */
const REACTION = 350
/** In ms. The cards may move again when this time has passed without a press. */
const PAUSE = 1000

export type PressGuard = ReturnType<typeof createPressGuard>

/** Prevents presses on the wrong card when cards appear or disappear. */
export const createPressGuard = () => {
  const isPressing$ = new BehaviorSubject(false)
  let shown: readonly string[] = []
  let movedAt = Number.NEGATIVE_INFINITY
  let pause: ReturnType<typeof setTimeout> | undefined

  return {
    /** True for a second after each press. Don't move the cards while this is true. */
    isPressing$,
    /** Call this when the list of cards changes. */
    follow: (userIds: readonly string[]) => {
      if (shown.some((userId, place) => userId !== userIds[place])) movedAt = Date.now()
      shown = userIds
    },
    /** Call this for each press. If it returns false, ignore the press, because the cards have just moved. */
    press: () => {
      if (!hasTimePassed(movedAt, REACTION)) return false
      clearTimeout(pause)
      pause = setTimeout(() => isPressing$.next(false), PAUSE)
      isPressing$.next(true)
      return true
    },
  }
}

/** Returns the previous list, even with people who are gone. Only adds people who are new at the end of the list. */
export const keepCardPositions = (before: readonly string[], now: readonly string[]) => {
  const stood = new Set(before)
  return [...before, ...now.slice(now.findLastIndex((userId) => stood.has(userId)) + 1)]
}
