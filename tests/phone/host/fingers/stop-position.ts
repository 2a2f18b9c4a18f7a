import type { NativeView } from '../drawing/native-view'
import { getScrollEnd } from './scrolling'

/** How a list slows down after a touch. Each millisecond, its speed is multiplied by this factor. */
const slowing = { normal: 0.998, fast: 0.99 }

export const scrollAxes = {
  down: { place: 'scrollTop', side: 'top', size: 'height', point: 'clientY', matrix: 'm22', way: 'y' },
  across: { place: 'scrollLeft', side: 'left', size: 'width', point: 'clientX', matrix: 'm11', way: 'x' },
} as const
export type ScrollAxis = (typeof scrollAxes)[keyof typeof scrollAxes]

/** The movement of a view that a finger scrolls, or that moves on after the touch. */
export interface ScrollMotion {
  family: NativeView
  axis: ScrollAxis
  /** −1 if the view is inverted, otherwise 1. The finger's movement is multiplied by this. */
  sign: number
  /** The exact scroll position in points. A finger can pull the view beyond its start and, on iPhones, its end. */
  place: number
  /** The scroll position at which the finger began to scroll. */
  from: number
  /** The scroll speed in points per millisecond. */
  speed: number
}

export const limitScrollPosition = ({ family, axis }: ScrollMotion, place: number) =>
  Math.max(0, Math.min(place, getScrollEnd(family)[axis.side]))

/** Returns the factor by which the view's speed is multiplied each millisecond after a touch. */
export const getDecelerationRate = ({ props: { decelerationRate } }: NativeView) =>
  slowing[decelerationRate as keyof typeof slowing] ?? (Number(decelerationRate) || slowing.normal)

/**
 * Returns the scroll position at which the view will stop after a touch. `isStop` is true for a page or a snapping
 * point.
 */
export const getStopPosition = (scrolling: ScrollMotion) => {
  const { family, axis, place, from, speed } = scrolling
  const { pagingEnabled, snapToInterval, disableIntervalMomentum } = family.props
  const end = place + speed / (1 - getDecelerationRate(family))
  if (snapToInterval) {
    const round = speed > 0 ? Math.ceil : speed < 0 ? Math.floor : Math.round
    return {
      isStop: true,
      rest: limitScrollPosition(
        scrolling,
        snapToInterval * round((disableIntervalMomentum ? place : end) / snapToInterval),
      ),
    }
  }
  if (!pagingEnabled) return { isStop: false, rest: limitScrollPosition(scrolling, end) }
  const page = family.layout[axis.size]
  const first = Math.round(from / page)
  const next = Math.round(place / page + (Math.sign(speed) * Math.min(Math.abs(speed), 1)) / 2)
  return { isStop: true, rest: limitScrollPosition(scrolling, page * Math.max(first - 1, Math.min(next, first + 1))) }
}
