import isEqual from 'fast-deep-equal'
import { BehaviorSubject, combineLatest, distinctUntilChanged, filter, map, pairwise, Subscription, tap } from 'rxjs'
import type { TotemState } from '@/api/rest/records'
import { context } from '@/context'
import { TotemProgressType, TotemTemperature } from '@/core/enums'
import { roundToDecimals } from '@/core/utilities/numbers'
import { CharacterMood, Reactions } from '@/engine/messages'
import { UnityManager } from '@/engine/unity-manager'
import type { TotemCatalogue, TotemProgressBarConfig } from '@/models/totems/totems-config'
import { UnityPositionController } from '../room/unity-position-controller'
import { UnityViewPosition, unityViewService } from '../view/unity-view-service'
import { type Mood, type TotemMoodsByNeed, UnityAnimationController } from './unity-animation-controller'
import { UnityAnimationPlayChecker } from './unity-animation-play-checker'
import { UnityReactionsQueue } from './unity-reactions-queue'

const bars = Object.values(TotemProgressType)

const moods: Record<TotemTemperature, Mood> = {
  [TotemTemperature.Red]: 'Sad',
  [TotemTemperature.Yellow]: 'Normal',
  [TotemTemperature.Green]: 'Happy',
}

const points = { none: 0, Sad: 1, Normal: 2, Happy: 3, SuperHappy: 3.1 }

const moodOfBar = (value: number, config?: TotemProgressBarConfig): Mood | undefined => {
  if (value === 0 || !config) return 'Sad'
  if (value >= config.max) return 'SuperHappy'
  const reached = config.temperature.filter(({ minValue }) => minValue > -1 && value > minValue)
  const [band] = reached.toSorted((a, b) => b.minValue - a.minValue)
  return band && moods[band.name]
}

const moodsOfBars = (state: TotemState, configs: TotemCatalogue['totemProgressBars']): TotemMoodsByNeed =>
  Object.fromEntries(bars.map((bar) => [bar, moodOfBar(state[bar], configs[bar])]))

/** Returns the totem's mood. Three "Happy" bars give only 9 points. For "SuperHappy", a bar has to be full. */
const moodOf = (barsState: TotemMoodsByNeed): Mood => {
  const sum = bars.reduce((total, bar) => total + points[barsState[bar] ?? 'none'], 0)
  if (sum > 9) return 'SuperHappy'
  if (sum >= 8) return 'Happy'
  return sum >= 6 ? 'Normal' : 'Sad'
}

const isVeryHappy$ = new BehaviorSubject(false)

const show = (mood: Mood) => {
  void UnityManager.setMood(mood === 'SuperHappy' ? CharacterMood.Happy : mood)
  isVeryHappy$.next(mood === 'SuperHappy')
  UnityAnimationController.setAnimation(mood)
}

/** Shows sparkles around a very happy totem, but only in the tab bar. */
const followSparkles = () =>
  combineLatest([isVeryHappy$, unityViewService.onGetNewCoordinates()])
    .pipe(map(([isVeryHappy, { position }]) => isVeryHappy && position === UnityViewPosition.NavBar))
    .subscribe((sparkles) => (sparkles ? UnityPositionController.setShinyFX() : UnityPositionController.unsetShinyFX()))

const playJoy = () => {
  if (UnityAnimationPlayChecker.canRunAnimation(Reactions.MoodRaised))
    UnityReactionsQueue.startReaction(Reactions.MoodRaised)
}

/** Whether the values of all bars are known. The totem's mood depends on all of them. */
const isWhole = (state?: Partial<TotemState> | null): state is TotemState =>
  Boolean(state) && bars.every((bar) => state?.[bar] !== undefined)

let running = Subscription.EMPTY

/** Calculates the totem's mood from the bars for its needs. Plays a happy reaction when a bar rises. */
export const UnityMoodController = {
  start() {
    running.unsubscribe()
    const state$ = context.currentUser.selectors.totemState$.pipe(filter(isWhole))
    /** Waits until the configuration is known. Without the configuration, every totem would look sad. */
    const configs$ = context.totems.selectors.totemProgressBars$.pipe(
      filter((configs) => Object.keys(configs).length > 0),
    )
    const mood$ = combineLatest([state$, configs$]).pipe(
      map(([state, configs]) => moodsOfBars(state, configs)),
      distinctUntilChanged(isEqual),
      tap(UnityAnimationController.setBarsState),
      map(moodOf),
      distinctUntilChanged(),
    )
    const joys$ = state$.pipe(
      pairwise(),
      filter(([before, now]) => bars.some((bar) => roundToDecimals(now[bar], 3) > roundToDecimals(before[bar], 3))),
    )
    running = new Subscription(() => isVeryHappy$.next(false))
    running.add(followSparkles())
    running.add(mood$.subscribe(show))
    running.add(joys$.subscribe(playJoy))
  },

  stop: () => running.unsubscribe(),
}
