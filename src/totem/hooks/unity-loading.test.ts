// @vitest-environment happy-dom
import { act } from 'react'
import { expect, it, vi } from 'vitest'
import { context } from '@/context'
import { TotemType } from '@/core/enums'
import { Logger } from '@/core/logger'
import { UnityCommands } from '@/engine/messages'
import { fakeEngine } from '@/engine/testing/fake-engine'
import { UnityManager } from '@/engine/unity-manager'
import { renderHook } from '@/hooks/testing/render-hook'
import * as hooks from './unity-loading'

vi.mock('@/platform/three-d-view/three-d-view', () => import('@/engine/testing/fake-engine'))
vi.spyOn(Logger, 'log').mockReturnValue()
UnityManager.start()

it('marks skins and treats while the 3D view loads them', async () => {
  context.currentUser.actions.actualizeUser({ user: { totem: { totemId: TotemType.Lally, skinId: null } } })
  const { promise, resolve } = Promise.withResolvers<object>()
  fakeEngine.answers[UnityCommands.PreloadSkin] = () => promise
  fakeEngine.answers[UnityCommands.PreloadRoomItem] = () => promise
  const screen = renderHook(() => ({
    skins: ['Bubbly', 'Pearl', 'Deroda', undefined].map(hooks.useIsSkinLoading),
    treats: ['noodles', 'crayons', undefined].map(hooks.useIsItemLoading),
    any: [hooks.useIsAnySkinLoading(), hooks.useIsAnyItemLoading(), hooks.useIsAnyCustomizationItemLoading()],
  }))
  await act(async () => {
    context.unity.actions.preloadItem({ treatId: 'noodles' })
    context.unity.actions.preloadSkin({ unitySkinName: 'Chrome' })
  })
  expect(screen.now).toEqual({
    skins: [true, true, false, false], // in the 3D engine, "Bubbly" and "Pearl" are the same skin
    treats: [true, false, false],
    any: [true, true, false],
  })
  await act(async () => resolve({}))
  expect(Object.values(screen.now).flat()).not.toContain(true)
})
