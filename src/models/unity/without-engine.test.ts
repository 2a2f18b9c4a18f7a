import { of } from 'rxjs'
import { expect, it } from 'vitest'
import { TotemType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { restoreQuiz } from '../quiz/quiz-state'
import { createUnityModel } from './create-unity-model'

it('finishes all actions immediately if there is no 3D engine', async () => {
  const { actions, store } = createUnityModel({
    getCurrentUserId: () => 'ann',
    getCurrentUserId$: () => of('ann'),
    getQuizState$: () => of(restoreQuiz()),
    getCurrentUserTotem: () => ({ totemId: TotemType.Lally }),
    getTotemsConfig: () => ({}),
  })
  const { state } = store.unity
  const { preloadEyes, preloadItem, preloadAnimations, applyLastLoadedAnimation } = actions
  const outcomes = await Promise.all([
    outcomeOf(preloadEyes, { eyeId: 'eyes-blue' }),
    outcomeOf(preloadItem, { treatId: 'noodles' }),
    outcomeOf(preloadAnimations, undefined),
    outcomeOf(applyLastLoadedAnimation, { totem: 'Lotty' }),
  ])
  expect(outcomes).toEqual(['done', 'done', 'done', 'done'])
  expect(store.unity.state).toBe(state)
})
