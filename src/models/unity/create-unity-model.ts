import { createSelectors, createState, startActions, useCaseFailures$ } from '@/core/framework'
import { has3dView } from '@/platform/three-d-view/three-d-view'
import { dailyRewardTaken$ } from '../benefits/benefits-news'
import { loadAnimationsForUser, type UserAndQuizStreams } from './load-animations-for-user'
import { createUnityReducers, type UnityDeps } from './unity-reducers'
import { isAnyAssetLoading, restoreUnity } from './unity-state'
import {
  applyAnimationAction,
  applyAnimationsAction,
  preloadAnimationAction,
  preloadAnimationsAction,
} from './use-cases/animations'
import * as assets from './use-cases/preload-assets'
import { preloadDailyRewardAction, preloadSkinsAction } from './use-cases/preload-belongings'

type Partners = UserAndQuizStreams &
  Pick<UnityDeps, 'getCurrentUserTotem' | 'getTotemsConfig'> & { getCurrentUserId: () => string }

/** The model of the assets that the 3D engine has loaded. A sign-out or a restart doesn't reset this state. */
export const createUnityModel = ({ getCurrentUserId, getCurrentUserTotem, getTotemsConfig, ...people }: Partners) => {
  const { subject, stream, current } = createState(restoreUnity())
  const reducers = createUnityReducers(subject)
  const deps: UnityDeps = {
    ...reducers,
    getState: () => subject.value,
    getCurrentUserTotem,
    getTotemsConfig,
    onFailure: (type, error) => useCaseFailures$.next({ type, error }),
  }
  /** These actions run without a user id, so that a sign-in or sign-out doesn't cancel the loading. */
  const loads = {
    preloadAnimation: preloadAnimationAction,
    preloadSkin: assets.preloadSkinAction,
    preloadItem: assets.preloadItemAction,
    preloadAccessory: assets.preloadAccessoryAction,
    preloadLeather: assets.preloadLeatherAction,
    preloadEyes: assets.preloadEyesAction,
  }
  const personalActions = {
    applyLastLoadedAnimation: applyAnimationsAction,
    preloadAnimations: preloadAnimationsAction,
    preloadSkins: preloadSkinsAction,
    preloadDailyReward: preloadDailyRewardAction,
  }
  const running = startActions(deps, loads)
  running.add(startActions({ ...deps, getCurrentUserId }, { ...personalActions, applyAnimation: applyAnimationAction }))
  running.add(dailyRewardTaken$.subscribe((reward) => preloadDailyRewardAction({ reward })))
  if (has3dView()) running.add(loadAnimationsForUser(people, deps))

  return {
    store: { unity: current, unity$: stream },
    selectors: createSelectors(subject, {
      preloadData: ({ preloadData }) => preloadData,
      totemData: ({ preloadData }) => preloadData.totemData,
      items: ({ preloadData }) => preloadData.items,
      isItemLoading: ({ preloadData }, name) => isAnyAssetLoading(preloadData.items, [name]),
    }),
    actions: { ...loads, ...personalActions, initialize: reducers.initialize, reset: reducers.reset },
    dispose: () => running.unsubscribe(),
  }
}
