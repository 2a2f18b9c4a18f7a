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
 * Plays the totem's animations. They start when the totem is first visible. In the shop, the totem plays no animations.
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
