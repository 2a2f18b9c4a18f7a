// @vitest-environment happy-dom
import { CommonActions } from '@react-navigation/core'
import { act, createElement } from 'react'
import { createRoot } from 'react-dom/client'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { useQuickTabs } from './use-quick-tabs'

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

let bar: ReturnType<typeof useQuickTabs>
const Bar = () => {
  bar = useQuickTabs(0, tabs)
  return null
}
let root: ReturnType<typeof createRoot>

const nextFrame = () => act(() => vi.advanceTimersByTimeAsync(50))

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  root = createRoot(document.createElement('div'))
  act(() => root.render(createElement(Bar)))
})
afterEach(() => {
  act(() => root.unmount())
  vi.useRealTimers()
})

it('lights a pressed tab up first, and opens it in the next frame', async () => {
  await act(async () => bar.dispatch(CommonActions.navigate('Friends')))
  expect(bar.index).toBe(1)
  expect(tabs.dispatch).not.toHaveBeenCalled()

  await nextFrame()
  expect(tabs.dispatch).toHaveBeenCalledOnce()
})

it('keeps a screen that opens above the tabs between the press and the next frame', async () => {
  await act(async () => bar.dispatch(CommonActions.navigate('Friends')))
  tabs.isFocused.mockReturnValueOnce(false)

  await nextFrame()
  expect(tabs.dispatch).not.toHaveBeenCalled()
  expect(bar.index).toBe(0)
})
