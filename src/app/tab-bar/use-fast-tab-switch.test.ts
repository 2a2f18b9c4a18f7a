// @vitest-environment happy-dom
import { CommonActions } from '@react-navigation/core'
import { act } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { renderHook } from '@/hooks/testing/render-hook'
import { useFastTabSwitch } from './use-fast-tab-switch'

const backKey = vi.hoisted(() => ({ press: () => {} }))
vi.mock('@/platform/touch/back-key', () => ({
  onBackKey: (listener: () => void) => {
    backKey.press = listener
    return () => {}
  },
}))

const routeNames = ['Shop', 'Friends']
const tabs = {
  dispatch: vi.fn(),
  getState: () => ({
    key: 'tabs',
    type: 'tab',
    stale: false as const,
    index: 0,
    routeNames,
    routes: routeNames.map((name) => ({ key: name, name })),
  }),
  isFocused: vi.fn(() => true),
}

const aBar = () => renderHook(() => useFastTabSwitch(0, tabs))
const nextFrame = () => act(() => vi.advanceTimersByTimeAsync(50))

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
})
afterEach(() => void vi.useRealTimers())

it('highlights a pressed tab first, and opens it in the next frame', async () => {
  const bar = aBar()
  await act(async () => bar.now.dispatch(CommonActions.navigate('Friends')))
  expect(bar.now.index).toBe(1)
  expect(tabs.dispatch).not.toHaveBeenCalled()

  await nextFrame()
  expect(tabs.dispatch).toHaveBeenCalledOnce()
})

it('doesn’t switch tabs if another screen opens before the next frame', async () => {
  const bar = aBar()
  await act(async () => bar.now.dispatch(CommonActions.navigate('Friends')))
  tabs.isFocused.mockReturnValueOnce(false)

  await nextFrame()
  expect(tabs.dispatch).not.toHaveBeenCalled()
  expect(bar.now.index).toBe(0)
})

it('doesn’t open a pressed tab if the user then presses the back key', async () => {
  const bar = aBar()
  await act(async () => bar.now.dispatch(CommonActions.navigate('Friends')))
  await act(async () => backKey.press())
  expect(bar.now.index).toBe(0)

  await nextFrame()
  expect(tabs.dispatch).not.toHaveBeenCalled()
})
