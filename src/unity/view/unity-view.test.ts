// @vitest-environment happy-dom
import { act, createElement, useEffect } from 'react'
import { createRoot } from 'react-dom/client'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { UnityManager } from '@/engine/unity-manager'
import { UnityViewPosition, unityViewService } from './unity-view-service'
import { useUnityHide } from './use-unity-hide'
import { useUnityViewPlacement } from './use-unity-view-placement'

const phone = vi.hoisted(() => ({ pageY: 700, hasFocus: true, height: 844 }))
const withoutFocus = () => {}

vi.mock('react-native', () => ({ useWindowDimensions: () => ({ height: phone.height }) }))
vi.mock('@/platform/screen/application-area', () => ({ getApplicationOffset: () => ({ x: 0, y: 0 }) }))
vi.mock('@/resources/theme/metrics', () => ({ deviceWidth: 390 }))
vi.mock('@react-navigation/native', async () => ({
  NavigationContext: (await import('react')).createContext(undefined),
  useFocusEffect: (effect: () => () => void) => {
    const effectNow = phone.hasFocus ? effect : withoutFocus
    useEffect(() => effectNow(), [effectNow])
  },
}))

type Done = (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void

interface ScreenProps {
  isBarShown?: boolean
  isTotemOpen?: boolean
}
const Screen = ({ isBarShown = true, isTotemOpen = false }: ScreenProps) => {
  const bar = useUnityViewPlacement(UnityViewPosition.NavBar, isBarShown && !isTotemOpen)
  const scene = useUnityViewPlacement(UnityViewPosition.TotemScreen, isTotemOpen)
  useEffect(() => {
    Object.assign(bar, { current: { measure: (done: Done) => done(0, 0, 150, 120, 999, phone.pageY) } })
    Object.assign(scene, { current: { measure: (done: Done) => done(0, 0, 390, 300, -117, 90) } })
  }, [bar, scene])
  useUnityHide(!isBarShown)
  return null
}

let root: ReturnType<typeof createRoot>
const draw = (props: ScreenProps = {}) => act(() => root.render(createElement(Screen, props)))
const later = (time: number) => act(() => vi.advanceTimersByTimeAsync(time))

beforeEach(() => {
  vi.useFakeTimers()
  root = createRoot(document.createElement('div'))
})
afterEach(() => {
  act(() => root.unmount())
  vi.useRealTimers()
})

it('moves the 3D view back to the tab bar after a visit to the totem’s screen', async () => {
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

  draw({ isTotemOpen: true })
  await later(0)
  expect(unityViewService.getValue()).toMatchObject({ position: 'TotemScreen', pageX: 0, pageY: 90, width: 390 })
  draw()
  expect(unityViewService.getValue()).toMatchObject({ position: 'NavBar', pageY: 700 })
  draw({ isTotemOpen: true })
  expect(unityViewService.getValue()).toMatchObject({ position: 'TotemScreen', pageY: 90 })

  Object.assign(phone, { pageY: 500, height: 644 })
  draw()
  await later(0)
  expect(unityViewService.getValue()).toMatchObject({ position: 'NavBar', pageY: 500 })
})

it('doesn’t move the 3D view to a screen after the screen has closed', async () => {
  draw({ isTotemOpen: true })
  draw()
  await later(3000)
  expect(unityViewService.getPosition()).toBe('NavBar')
})

it('hides the 3D view while another screen is focused', () => {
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
