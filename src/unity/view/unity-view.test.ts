// @vitest-environment happy-dom
import { act, createElement, useEffect } from 'react'
import { createRoot } from 'react-dom/client'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { UnityManager } from '../engine/unity-manager'
import { unityViewService } from './unity-view-service'
import { useUnityHide } from './use-unity-hide'
import { useUnityView } from './use-unity-view'

const phone = vi.hoisted(() => ({ pageY: 700, hasFocus: true }))
const withoutFocus = () => {}

vi.mock('@/resources/theme/metrics', () => ({ deviceWidth: 390 }))
vi.mock('@react-navigation/native', () => ({
  useFocusEffect: (effect: () => () => void) => {
    const effectNow = phone.hasFocus ? effect : withoutFocus
    useEffect(() => effectNow(), [effectNow])
  },
}))

type Measure = (
  done: (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void,
) => void
const measure: Measure = (done) => done(0, 0, 150, 120, 999, phone.pageY)

interface BarProps {
  isNotUnityScreen: boolean
  isBarShown: boolean
}
const Bar = (props: BarProps) => {
  const placeholder = useUnityView({ ...props, isUnityEnabled: true })
  useEffect(() => void Object.assign(placeholder, { current: { measure } }), [placeholder])
  useUnityHide(!props.isBarShown)
  return null
}

let root: ReturnType<typeof createRoot>
const draw = (props: Partial<BarProps> = {}) =>
  act(() => root.render(createElement(Bar, { isNotUnityScreen: true, isBarShown: true, ...props })))
const later = (time: number) => act(() => vi.advanceTimersByTimeAsync(time))

beforeEach(() => {
  vi.useFakeTimers()
  root = createRoot(document.createElement('div'))
})
afterEach(() => {
  act(() => root.unmount())
  vi.useRealTimers()
})

it('puts the view into the bar once that can be measured, and back there after each visit to the totem', async () => {
  phone.pageY = 900
  draw({ isBarShown: false })
  await later(3000)
  expect(unityViewService.getValue().pageY).toBe(-100)

  phone.pageY = 700
  draw()
  await later(1999)
  expect(unityViewService.getValue().pageY).toBe(-100)
  await later(1)
  expect(unityViewService.getValue()).toMatchObject({ pageX: 120, pageY: 700, width: 150, height: 120 })

  draw({ isNotUnityScreen: false })
  const places: number[] = []
  const following = unityViewService.onGetNewCoordinates().subscribe(({ pageY }) => places.push(pageY))
  draw()
  following.unsubscribe()
  expect(places).toEqual([700, 700])
})

it('shows the view while the loading screen is gone, the bar shows and nothing lies above', () => {
  const isVisible = () => unityViewService.getValue().isVisible
  draw()
  expect(isVisible()).toBe(false)
  act(() => UnityManager.setCanShowUnityScene(true))
  expect(isVisible()).toBe(true)

  draw({ isBarShown: false })
  expect(isVisible()).toBe(false)
  draw()
  expect(isVisible()).toBe(true)

  phone.hasFocus = false
  draw()
  expect(isVisible()).toBe(false)
})
