import { BehaviorSubject, combineLatest, Subscription } from 'rxjs'
import { platformName } from '@/platform/device/platform-name'
import { ExperimentTags } from '../enums'
import { config } from './config'
import type { UserTags } from './user-tags'

const featurePaths = {
  [ExperimentTags.Unity]: 'features.unityEnabledNew',
  [ExperimentTags.DailyRewards]: 'features.dailyRewardsEnabledNew',
  [ExperimentTags.PerfectMatch]: 'features.perfectMatchEnabled',
  [ExperimentTags.Icebreakers]: 'features.chatIcebreakerEnabled',
  [ExperimentTags.NewStars]: 'features.newStarsEnabled',
  [ExperimentTags.TotemStateDisabled]: 'features.totemStateDisabled',
  [ExperimentTags.TotemStateLevel2]: 'features.totemStateLevel2Enabled',
  [ExperimentTags.TotemCustomization]: 'features.totemCustomizationEnabled',
} as const

type Answer = (isEnabled: boolean) => void

let areTagsKnown = false
const promiseCache = new Map<ExperimentTags, Answer[]>()
const isStarted$ = new BehaviorSubject(false)

/**
 * Checks whether a feature is enabled for the signed-in user. `resolve` waits until the user's tags are known. Start
 * `ConfigProvider` first, because it applies these tags to the settings.
 */
export const FeatureResolver = {
  disposeBag: new Subscription(),
  /** Emits whether a user is signed in. */
  isStarted$: isStarted$.asObservable(),

  start(user: Pick<UserTags, 'tags$' | 'experimentTags$'>) {
    FeatureResolver.disposeBag = new Subscription()
    FeatureResolver.disposeBag.add(FeatureResolver.subscribeToExperimentTags(user))
    isStarted$.next(true)
    return FeatureResolver.disposeBag
  },

  /** Call this when the user signs out. Promises from `resolve` that are pending at this moment never resolve. */
  stop() {
    areTagsKnown = false
    promiseCache.clear()
    FeatureResolver.disposeBag.unsubscribe()
    isStarted$.next(false)
  },

  resolve: (tag: ExperimentTags) =>
    new Promise<boolean>((answer) => {
      if (areTagsKnown) answer(FeatureResolver.innerResolve(tag))
      else promiseCache.set(tag, [...(promiseCache.get(tag) ?? []), answer])
    }),

  innerResolve: (tag: ExperimentTags) => config.paramWithPath(featurePaths[tag]),

  subscribeToExperimentTags: ({ tags$, experimentTags$ }: Pick<UserTags, 'tags$' | 'experimentTags$'>) =>
    combineLatest([tags$, experimentTags$]).subscribe(([tags, experimentTags]) => {
      if (!tags || !experimentTags) return
      areTagsKnown = true
      for (const [tag, waiting] of promiseCache) {
        for (const answer of waiting) answer(FeatureResolver.innerResolve(tag))
      }
      promiseCache.clear()
    }),
}

/**
 * Resolves with whether the user's totem can wear outfits. Always resolves with null on Android, because totems can't
 * wear outfits there.
 */
export const areOutfitsEnabled = async () =>
  platformName() === 'ios' ? FeatureResolver.resolve(ExperimentTags.TotemCustomization) : null
