import { filter, merge, Subject, take, timer } from 'rxjs'
import { LoadState } from '@/core/framework'
import { foregroundTimer, totemReactionStates$ } from '@/engine/bridge'
import { Reactions } from '@/engine/messages'
import { UnityManager } from '@/engine/unity-manager'

/** In seconds. The longest time for a reaction, because the engine may never report the reaction's end. */
const LONGEST_REACTION = 30

const reactionOver$ = totemReactionStates$.pipe(filter((name) => name === 'None'))
const characterLeft$ = UnityManager.characterLoadState$.pipe(filter((state) => state !== LoadState.Fulfilled))
const loopIsDue$ = new Subject<void>()

let playing: Reactions | undefined
let raisesWaiting = 0
let isLoopWaiting = false

const begin = (reaction: Reactions, hold?: number) => {
  playing = reaction
  if (!hold) void UnityManager.startReaction(reaction)
  const over$ = hold ? timer(hold) : merge(reactionOver$, foregroundTimer(LONGEST_REACTION))
  merge(over$, characterLeft$).pipe(take(1)).subscribe(goOn)
}

const goOn = () => {
  const isLoopDue = isLoopWaiting || playing === Reactions.MoodRaised
  playing = undefined
  if (raisesWaiting > 0) {
    raisesWaiting -= 1
    begin(Reactions.MoodRaised)
  } else if (isLoopDue) {
    isLoopWaiting = false
    loopIsDue$.next()
  }
}

/** Plays a reaction if no other reaction is playing. Returns whether the reaction has begun. */
const push = (reaction: Reactions, hold?: number) => {
  const canBegin = !playing
  if (canBegin) begin(reaction, hold)
  else if (reaction === Reactions.MoodRaised) raisesWaiting += 1
  else isLoopWaiting = true
  return canBegin
}

/**
 * Plays one reaction at a time. Refuses other reactions during this time. Only `MoodRaised` waits, and is played later.
 */
export const UnityReactionsQueue = {
  startReaction: (reaction: Reactions) => push(reaction),
  /** Plays no animation, but blocks other reactions for `hold` ms. */
  startFakeReaction: (reaction: Reactions, hold: number) => push(reaction, hold),
  /** Emits when a refused reaction can be played, and after the reaction `MoodRaised`. */
  loopIsDue$: loopIsDue$.asObservable(),
  /** Removes waiting reactions. If a reaction is playing, it plays to its end. */
  stop() {
    raisesWaiting = 0
    isLoopWaiting = false
  },
}
