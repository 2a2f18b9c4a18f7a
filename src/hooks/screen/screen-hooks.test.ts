// @vitest-environment happy-dom
import { act, createElement, useEffect } from 'react'
import { createRoot } from 'react-dom/client'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Logger, LoggerServices } from '@/core/logger'
import { useDisabledBackButton } from './use-disabled-back-button'
import { useEffectOnce } from './use-effect-once'
import { useEnabledBackButton } from './use-enabled-back-button'
import { useFocusEffectOnce } from './use-focus-effect-once'
import { useImageLoadingDurationLogger } from './use-image-loading-duration-logger'
import { useMountWithFocus } from './use-mount-with-focus'

const phone = vi.hoisted(() => ({ backListeners: new Set<() => boolean>(), hasFocus: true }))

const withoutFocus = () => {}

vi.mock('@/platform/back-key', () => ({
  onBackKey: (listener: () => boolean) => {
    phone.backListeners.add(listener)
    return () => phone.backListeners.delete(listener)
  },
}))
vi.mock('@react-navigation/native', () => ({
  useNavigation: () => ({}),
  useFocusEffect: (effect: () => (() => void) | void) => {
    const effectNow = phone.hasFocus ? effect : withoutFocus
    useEffect(() => effectNow(), [effectNow])
  },
}))

interface ScreenProps<Value> {
  useHook: (value: Value) => void
  value: Value
}
const Screen = <Value>({ useHook, value }: ScreenProps<Value>) => {
  useHook(value)
  return null
}

/** A screen that calls the hook each time it is drawn. */
const aScreen = <Value>(useHook: (value: Value) => void) => {
  const root = createRoot(document.createElement('div'))
  return {
    draw: (value: Value, hasFocus = true) => {
      phone.hasFocus = hasFocus
      act(() => root.render(createElement(Screen<Value>, { useHook, value })))
    },
    leave: () => act(() => root.unmount()),
  }
}
const pressBack = () => [...phone.backListeners].some((listener) => listener())

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

it('keeps the back button from leaving until the screen is gone', () => {
  const screen = aScreen(useDisabledBackButton)
  screen.draw(false)
  screen.draw(true)
  expect(pressBack()).toBe(true)

  screen.leave()
  expect(pressBack()).toBe(false)
})

it('leaves the back button alone on a screen that may be left', () => {
  aScreen(useDisabledBackButton).draw(true)

  expect(pressBack()).toBe(false)
})

it('goes back once for presses in quick succession, and swallows the others', () => {
  const goBack = vi.fn()
  aScreen(useEnabledBackButton).draw(goBack)

  const taken = [0, 100, 100, 400].map((pause) => {
    vi.advanceTimersByTime(pause)
    return pressBack()
  })

  expect(taken).toEqual([true, true, true, true])
  expect(goBack).toHaveBeenCalledTimes(2)
})

it('repeats an effect for each change until the effect stops itself', () => {
  const seen: number[] = []
  const screen = aScreen((value: number) =>
    useEffectOnce(
      (stopEffect) => {
        seen.push(value)
        if (value === 2) stopEffect()
      },
      [value],
    ),
  )

  for (const value of [1, 1, 2, 3]) screen.draw(value)

  expect(seen).toEqual([1, 2])
})

it('cleans up when focus is lost, also after the run that was the last', () => {
  const steps: string[] = []
  const screen = aScreen((_: string) =>
    useFocusEffectOnce((stopEffect) => {
      steps.push('run')
      stopEffect()
      return () => steps.push('clean up')
    }, []),
  )

  for (const hasFocus of [true, false, true]) screen.draw('', hasFocus)

  expect(steps).toEqual(['run', 'clean up'])
})

it('tells the first focus from later ones', () => {
  const steps: string[] = []
  const screen = aScreen((_: string) =>
    useMountWithFocus(
      () => steps.push('first'),
      () => steps.push('later'),
      [],
    ),
  )

  for (const hasFocus of [true, false, true, false, true]) screen.draw('', hasFocus)

  expect(steps).toEqual(['first', 'later', 'later'])
})

it('logs a picture that took more than five seconds, without the query of its address', () => {
  const log = vi.spyOn(Logger, 'log').mockReturnValue()
  const picture: { current?: ReturnType<typeof useImageLoadingDurationLogger> } = {}
  aScreen((_: string) => {
    picture.current = useImageLoadingDurationLogger(LoggerServices.Swipes)
  }).draw('')

  for (const duration of [5000, 5001]) {
    act(() => picture.current?.onLoadStart())
    vi.advanceTimersByTime(duration)
    act(() => picture.current?.onLoadEnd('https://media.localhost/ann.jpg?token=secret')())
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
  expect(picture.current?.isLoading).toBe(false)
})
