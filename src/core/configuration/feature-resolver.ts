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
 * Tells whether a feature is on for the signed-in user. Questions wait until the user's tags are known.
 * `ConfigProvider` has to be started first: each change of the tags must reach the configuration before this.
 */
export const FeatureResolver = {
  disposeBag: new Subscription(),
  /** True while a user is signed in. */
  isStarted$: isStarted$.asObservable(),

  start(user: Pick<UserTags, 'tags$' | 'experimentTags$'>) {
    FeatureResolver.disposeBag = new Subscription()
    FeatureResolver.disposeBag.add(FeatureResolver.subscribeToExperimentTags(user))
    isStarted$.next(true)
    return FeatureResolver.disposeBag
  },

  /** Forgets the user. Whoever still waits gets no answer. */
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

/** Whether the user's totem has outfits. On Android none has: there it wears skins, and nobody asks. */
export const areOutfitsEnabled = async () =>
  platformName() === 'ios' ? FeatureResolver.resolve(ExperimentTags.TotemCustomization) : null
