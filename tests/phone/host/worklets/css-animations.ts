import { toCssColor, toCssTransform } from '../drawing/css'
import type { Anything, NativeView, ShadowNode } from '../drawing/native-view'

type Easing =
  string | { name: string; x1: number; y1: number; x2: number; y2: number; points?: { x: number; y: number }[] }
interface Settings {
  duration: number
  timingFunction: Easing
  delay: number
  iterationCount: number
  direction: PlaybackDirection
  fillMode: FillMode
  playState: 'running' | 'paused'
}
interface Updates {
  animationNames?: string[]
  newAnimationSettings?: Record<number, Settings>
  settingsUpdates?: Record<number, Partial<Settings>>
}
interface Rule {
  propKeyframes: Record<string, { offset: number; value: Anything }[]>
  keyframeTimingFunctions: Record<number, Easing>
}
interface Running {
  name: string
  settings: Settings
  parts: Animation[]
}

const rules = new Map<string, Rule>()
const running = new Map<number, Running[]>()

const easingOf = (easing: Easing = 'ease') => {
  if (typeof easing === 'string') return easing
  if (easing.points) return `linear(${easing.points.map(({ x, y }) => `${y} ${100 * x}%`)})`
  return `cubic-bezier(${easing.x1},${easing.y1},${easing.x2},${easing.y2})`
}

const cssOf = (name: string, value: Anything) => {
  if (name === 'transform') return typeof value === 'string' ? value : toCssTransform(value)
  if (/color$/i.test(name)) return toCssColor(value)
  return typeof value === 'number' && name !== 'opacity' && name !== 'zIndex' ? `${value}px` : value
}

const timingOf = ({ duration, delay, iterationCount, direction, fillMode }: Settings) => ({
  duration,
  delay,
  iterations: iterationCount < 0 ? Number.POSITIVE_INFINITY : iterationCount,
  direction,
  fill: fillMode,
})

const pauseOrPlay = ({ parts, settings }: Running) => {
  for (const part of parts) {
    if (settings.playState === 'paused') part.pause()
    else if (part.playState === 'paused') part.play()
  }
}

const begin = ({ element }: NativeView, name: string, settings: Settings): Running => {
  const { propKeyframes = {}, keyframeTimingFunctions = {} } = rules.get(name) ?? ({} as Rule)
  const parts = Object.entries(propKeyframes).map(([prop, steps]) => {
    const frames = steps.map(({ offset, value }) => ({
      offset,
      [prop]: cssOf(prop, value),
      easing: easingOf(keyframeTimingFunctions[offset] ?? settings.timingFunction),
    }))
    return element.animate(frames, timingOf(settings))
  })
  const made = { name, settings, parts }
  pauseOrPlay(made)
  return made
}

const end = ({ parts }: Running) => {
  for (const part of parts) part.cancel()
}

/** Reanimated's CSS animations. The browser plays them. */
export const cssAnimations = {
  registerCSSKeyframes: (name: string, _component: string, rule: Rule) => void rules.set(name, rule),
  applyCSSAnimations: ({ family }: ShadowNode, _component: string, updates: Updates) => {
    const before = running.get(family.tag) ?? []
    const rest = [...before]
    const now = (updates.animationNames ?? before.map(({ name }) => name)).flatMap((name, index) => {
      const settings = updates.newAnimationSettings?.[index]
      if (settings) return [begin(family, name, settings)]
      const place = rest.findIndex((one) => one.name === name)
      return place < 0 ? [] : rest.splice(place, 1)
    })
    rest.forEach(end)
    for (const [index, changes] of Object.entries(updates.settingsUpdates ?? {})) {
      const one = now[Number(index)]
      if (!one) continue
      one.settings = { ...one.settings, ...changes }
      for (const part of one.parts) part.effect?.updateTiming(timingOf(one.settings))
      pauseOrPlay(one)
    }
    running.set(family.tag, now)
  },
  unregisterCSSAnimations: (tag: number) => {
    running.get(tag)?.forEach(end)
    running.delete(tag)
  },
}
