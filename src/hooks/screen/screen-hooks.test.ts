// @vitest-environment happy-dom
import { act, useEffect } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Logger, LoggerServices } from '@/core/logger'
import { renderHook } from '../testing/render-hook'
import { useDisabledBackButton } from './use-disabled-back-button'
import { useEffectOnce } from './use-effect-once'
import { useEnabledBackButton } from './use-enabled-back-button'
import { useFocusEffectOnce } from './use-focus-effect-once'
import { useImageLoadingDurationLogger } from './use-image-loading-duration-logger'
import { useMountWithFocus } from './use-mount-with-focus'

const phone = vi.hoisted(() => ({ backListeners: new Set<() => boolean>(), hasFocus: true }))

const withoutFocus = () => {}
const navigation = { isFocused: () => phone.hasFocus }

vi.mock('@/platform/touch/back-key', () => ({
  onBackKey: (listener: () => boolean) => {
    phone.backListeners.add(listener)
    return () => phone.backListeners.delete(listener)
  },
}))
vi.mock('@react-navigation/native', () => ({
  useNavigation: () => navigation,
  useFocusEffect: (effect: () => (() => void) | void) => {
    const effectNow = phone.hasFocus ? effect : withoutFocus
    useEffect(() => effectNow(), [effectNow])
  },
}))

const changeFocus = (screen: { draw: () => void }, ...changes: boolean[]) => {
  for (phone.hasFocus of changes) screen.draw()
}
const pressBack = () => [...phone.backListeners].some((listener) => listener())

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

it('disables the back button until the screen closes', () => {
  const screen = renderHook(() => useDisabledBackButton(false))
  screen.draw(() => useDisabledBackButton(true))
  expect(pressBack()).toBe(true)
  phone.hasFocus = false // simulates another screen that covers this one
  expect(pressBack()).toBe(false)
  phone.hasFocus = true

  screen.leave()
  expect(pressBack()).toBe(false)
})

it('doesn’t disable the back button on a screen that the user may leave', () => {
  renderHook(() => useDisabledBackButton(true))

  expect(pressBack()).toBe(false)
})

it('goes back once for several quick presses of the back button', () => {
  const goBack = vi.fn()
  renderHook(() => useEnabledBackButton(goBack))

  const taken = [0, 100, 100, 400].map((pause) => {
    vi.advanceTimersByTime(pause)
    return pressBack()
  })

  expect(taken).toEqual([true, true, true, true])
  expect(goBack).toHaveBeenCalledTimes(2)
})

it('runs an effect after each change until the effect stops itself', () => {
  const seen: number[] = []
  let value = 1
  const screen = renderHook(() =>
    useEffectOnce(
      (stopEffect) => {
        seen.push(value)
        if (value === 2) stopEffect()
      },
      [value],
    ),
  )

  for (value of [1, 2, 3]) screen.draw()

  expect(seen).toEqual([1, 2])
})

it('cleans up an effect when the screen loses focus', () => {
  const steps: string[] = []
  const screen = renderHook(() =>
    useFocusEffectOnce((stopEffect) => {
      steps.push('run')
      stopEffect()
      return () => steps.push('clean up')
    }, []),
  )

  changeFocus(screen, false, true)

  expect(steps).toEqual(['run', 'clean up'])
})

it('calls onFirstFocus for the first focus, and onLaterFocus each later time', () => {
  const steps: string[] = []
  const screen = renderHook(() =>
    useMountWithFocus(
      () => steps.push('first'),
      () => steps.push('later'),
      [],
    ),
  )

  changeFocus(screen, false, true, false, true)

  expect(steps).toEqual(['first', 'later', 'later'])
})

it('logs an image that takes more than five seconds to load', () => {
  const log = vi.spyOn(Logger, 'log').mockReturnValue()
  const picture = renderHook(() => useImageLoadingDurationLogger(LoggerServices.Swipes))

  for (const duration of [5000, 5001]) {
    act(() => picture.now.onLoadStart())
    vi.advanceTimersByTime(duration)
    act(() => picture.now.onLoadEnd('https://media.localhost/ann.jpg?token=secret')())
  }

  expect(log.mock.calls).toEqual([
    [
      {
        service: 'swipes',
        message: 'image-load-duration',
        payload: { duration: 5001, uri: 'https://media.localhost/ann.jpg' },
      },
    ],
  ])
  expect(picture.now.isLoading).toBe(false)
})
