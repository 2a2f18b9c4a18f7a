import isEqual from 'fast-deep-equal'
import { combineLatest, distinctUntilChanged, first, map, Subscription, switchMap } from 'rxjs'
import { createService } from '@/core/create-service'
import { LoadState } from '@/core/framework'
import { CharacterMood } from '@/engine/messages'
import { UnityManager } from '@/engine/unity-manager'
import { isUnityViewOnScreen, UnityViewPosition, unityViewService } from '../view/unity-view-service'
import { UnityAnimationController } from './unity-animation-controller'
import { UnityMoodController } from './unity-mood-controller'
import { UnityReactionsQueue } from './unity-reactions-queue'

const holdStill = ({ greetsAgain }: { greetsAgain: boolean }) => {
  UnityMoodController.stop()
  UnityReactionsQueue.stop()
  UnityAnimationController.stop({ greetsAgain })
}

/**
 * The totem lives from when it is first seen: the loading screen would cover its greeting. In the shop it holds still, to
 * try on what is for sale.
 */
export const TotemAnimations = createService(() => {
  const running = new Subscription(() => holdStill({ greetsAgain: true }))
  const view$ = unityViewService.onGetNewCoordinates()
  const isInShop$ = view$.pipe(map(({ position }) => position === UnityViewPosition.ShopTotemCustomization))

  running.add(
    view$
      .pipe(
        first((view) => view.isVisible && isUnityViewOnScreen(view)),
        switchMap(() => combineLatest([UnityManager.characterLoadState$, isInShop$])),
        distinctUntilChanged(isEqual),
      )
      .subscribe(([loadState, isInShop]) => {
        if (loadState !== LoadState.Fulfilled) return
        if (!isInShop) return UnityMoodController.start()
        holdStill({ greetsAgain: false })
        void UnityManager.setMood(CharacterMood.Normal)
      }),
  )
  return running
})
