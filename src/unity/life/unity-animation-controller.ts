import { interval, Subscription, startWith, switchMap, timer } from 'rxjs'
import { TotemProgressType } from '@/core/enums'
import { MINUTE, SECOND } from '@/core/utilities/duration'
import { Gestures, Reactions } from '@/engine/messages'
import { UnityManager } from '@/engine/unity-manager'
import { UnityAnimationPlayChecker } from './unity-animation-play-checker'
import { UnityReactionsQueue } from './unity-reactions-queue'

export type Mood = 'Sad' | 'Normal' | 'Happy' | 'SuperHappy'
/** For each need of the totem, such as food, the mood that fits its value. Undefined if no mood fits the value. */
export type TotemMoodsByNeed = Partial<Record<TotemProgressType, Mood>>

const WAVE_TIME = 3 * SECOND
const SAD_TIME = 5 * SECOND

const pauses: Record<Mood, number> = { Sad: 5 * SECOND, Normal: 3 * MINUTE, Happy: 2 * MINUTE, SuperHappy: MINUTE }

const dances = [
  Reactions.DancingHiphop1,
  Reactions.DancingHiphop2,
  Reactions.DancingMaraschinoStep,
  Reactions.DancingChicken,
  Reactions.DancingTwist,
  Reactions.DancingYmca,
]

/** The totem's reactions to unmet needs, in the order in which they are played. */
const complaints = [
  { bar: TotemProgressType.Appetite, reaction: Reactions.Defeated },
  { bar: TotemProgressType.Leisure, reaction: Reactions.Boredom },
  { bar: TotemProgressType.Communication, reaction: Reactions.Sadness },
]

let barsState: TotemMoodsByNeed = {}
let mood: Mood
let hasWaved = false
let wave = Subscription.EMPTY
let loop = Subscription.EMPTY
let lastDance: Reactions | undefined
let lastComplaint: Reactions | undefined

const after = (last: Reactions | undefined, reactions: Reactions[]) =>
  reactions[(last ? reactions.indexOf(last) + 1 : 0) % reactions.length]

const dance = () => {
  const reaction = after(lastDance, dances)
  if (reaction && UnityReactionsQueue.startReaction(reaction)) lastDance = reaction
}

const complain = () => {
  const lacking = complaints.filter(({ bar }) => barsState[bar] === 'Sad' || barsState[bar] === 'Normal')
  const reaction = after(
    lastComplaint,
    lacking.map((complaint) => complaint.reaction),
  )
  if (!reaction) return
  const play = () =>
    reaction === Reactions.Sadness && mood === 'Sad' // plays no animation, because the totem already looks sad
      ? UnityReactionsQueue.startFakeReaction(reaction, SAD_TIME)
      : UnityReactionsQueue.startReaction(reaction)
  if (!UnityAnimationPlayChecker.canRunAnimation(reaction) || play()) lastComplaint = reaction
}

const startLoop = () => {
  const isContent = mood === 'Happy' || mood === 'SuperHappy'
  loop = UnityReactionsQueue.loopIsDue$
    .pipe(
      startWith(undefined),
      switchMap(() => interval(pauses[mood]).pipe(startWith(0))),
    )
    .subscribe(isContent ? dance : complain)
}

const greet = () => {
  void UnityManager.startGesture(Gestures.Waving)
  wave = new Subscription(() => void UnityManager.stopGesture())
  wave.add(
    timer(WAVE_TIME).subscribe(() => {
      wave.unsubscribe()
      startLoop()
    }),
  )
}

/** Plays the animations that need no user input: the totem greets, dances or complains. */
export const UnityAnimationController = {
  setBarsState(bars: TotemMoodsByNeed) {
    barsState = bars
  },

  setAnimation(nextMood: Mood) {
    mood = nextMood
    loop.unsubscribe()
    if (!wave.closed) return // the loop starts after the greeting
    if (!hasWaved && UnityAnimationPlayChecker.canRunAnimation(Reactions.MoodRaised)) greet()
    else startLoop()
    hasWaved = true
  },

  /** Stops the greeting, and starts no more animations. If a reaction is playing, it plays to its end. */
  stop({ greetsAgain = true } = {}) {
    loop.unsubscribe()
    wave.unsubscribe()
    lastDance = undefined
    lastComplaint = undefined
    if (greetsAgain) hasWaved = false
  },
}
