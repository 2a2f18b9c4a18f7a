import { filter, merge, Subject, take, timer } from 'rxjs'
import { LoadState } from '@/core/framework'
import { foregroundTimer, totemReactionStates$ } from '@/engine/bridge'
import { Reactions } from '@/engine/messages'
import { UnityManager } from '@/engine/unity-manager'

/** In seconds. The engine may never say that a reaction is over. */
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

/** Whether it has begun: nothing does while something else plays. */
const push = (reaction: Reactions, hold?: number) => {
  const canBegin = !playing
  if (canBegin) begin(reaction, hold)
  else if (reaction === Reactions.MoodRaised) raisesWaiting += 1
  else isLoopWaiting = true
  return canBegin
}

/** The totem does one thing after the other. Its joys wait for their turn; what it does to pass the time is asked for anew. */
export const UnityReactionsQueue = {
  startReaction: (reaction: Reactions) => push(reaction),
  /** Takes its time, but nothing is played. */
  startFakeReaction: (reaction: Reactions, hold: number) => push(reaction, hold),
  /** Comes when the totem has nothing to do, and something was interrupted or could not begin. */
  loopIsDue$: loopIsDue$.asObservable(),
  /** What plays ends by itself. */
  stop() {
    raisesWaiting = 0
    isLoopWaiting = false
  },
}
