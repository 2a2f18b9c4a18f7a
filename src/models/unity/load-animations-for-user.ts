import isEqual from 'fast-deep-equal'
import { combineLatest, distinctUntilChanged, filter, map, type Observable, of, switchMap, tap } from 'rxjs'
import { config } from '@/core/configuration'
import { UnityManager } from '@/engine/unity-manager'
import { loginState } from '@/models/auth/login-state'
import type { QuizState } from '../quiz/quiz-state'
import type { UnityDeps } from './unity-reducers'
import { defaultState, storeToPersistence } from './unity-state'
import { applyAnimationsAction, preloadAnimationsAction } from './use-cases/animations'
import { getUnityTotemName } from './use-cases/preload-assets'

export interface UserAndQuizStreams {
  getCurrentUserId$: () => Observable<string>
  getQuizState$: () => Observable<QuizState>
}

/**
 * Loads the animations of totems. If no user is signed in, loads them in advance. Otherwise, waits until the 3D view
 * shows the user's totem.
 */
export const loadAnimationsForUser = ({ getCurrentUserId$, getQuizState$ }: UserAndQuizStreams, deps: UnityDeps) => {
  const beginAnewAfterUpdate = () => {
    const { appVersion } = config.config
    if (deps.getState().preloadData.appVersion === appVersion) return
    deps.initialize('unity.set-initial-data-for-preload', defaultState(appVersion))
    storeToPersistence(deps.getState())
  }

  return combineLatest([getCurrentUserId$(), getQuizState$(), UnityManager.isInitialized$, loginState.isLoggedIn$])
    .pipe(
      filter(([, , isInitialized, isLoggedIn]) => isInitialized && isLoggedIn !== null),
      map(([userId, { processedResult }]) => ({ userId, totemId: processedResult?.totemId })),
      distinctUntilChanged(isEqual),
      tap(beginAnewAfterUpdate),
      switchMap((person) => {
        const isReady$ = person.userId ? UnityManager.observeCharacterLoadStateFulfilled() : of(undefined)
        return isReady$.pipe(map(() => person))
      }),
    )
    .subscribe(({ userId, totemId }) => {
      if (!userId) return preloadAnimationsAction({ totemId })
      const totem = getUnityTotemName(deps)
      if (totem) applyAnimationsAction({ totem })
    })
}
