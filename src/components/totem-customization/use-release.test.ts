// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { context } from '@/context'
import { TotemCustomizationTabs, TotemType } from '@/core/enums'
import { Logger } from '@/core/logger'
import { fakeEngine } from '@/engine/testing/fake-engine'
import { UnityManager } from '@/engine/unity-manager'
import { renderHook } from '@/hooks/testing/render-hook'
import { useRelease } from './use-release'

vi.mock('@/platform/three-d-view/three-d-view', () => import('@/engine/testing/fake-engine'))
vi.spyOn(Logger, 'log').mockReturnValue()
UnityManager.start()

it('releases the memory of a tab’s items when the tab closes', async () => {
  const { Eyes, SkinTones } = TotemCustomizationTabs
  context.currentUser.actions.actualizeUser({ user: { totem: { totemId: TotemType.Lally, skinId: null } } })
  fakeEngine.heard()
  const screen = renderHook(() => useRelease(Eyes))
  screen.draw(() => useRelease(SkinTones))
  await vi.waitFor(() => expect(fakeEngine.heard()).toEqual(['ReleaseEyes totem1']))
  screen.leave()
  await vi.waitFor(() => expect(fakeEngine.heard()).toEqual(['ReleaseLeathers totem1']))
})
