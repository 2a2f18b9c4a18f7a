import type { NativeView } from '../drawing/native-view'
import { getScrollEnd } from './scrolling'

/** What is left of the speed after a thousandth of a second. */
const slowing = { normal: 0.998, fast: 0.99 }

export const scrollAxes = {
  down: { place: 'scrollTop', side: 'top', size: 'height', point: 'clientY', matrix: 'm22', way: 'y' },
  across: { place: 'scrollLeft', side: 'left', size: 'width', point: 'clientX', matrix: 'm11', way: 'x' },
} as const
export type ScrollAxis = (typeof scrollAxes)[keyof typeof scrollAxes]

/** A view while it follows a finger, or rolls on by itself. */
export interface ScrollMotion {
  family: NativeView
  axis: ScrollAxis
  /** −1 where it stands on its head. */
  sign: number
  /** In parts of a point, which the page rounds away; before the start and beyond the end while a finger pulls it there. */
  place: number
  from: number
  /** Points in a thousandth of a second. */
  speed: number
}

export const limitScrollPosition = ({ family, axis }: ScrollMotion, place: number) =>
  Math.max(0, Math.min(place, getScrollEnd(family)[axis.side]))

/** What is left of its speed after a thousandth of a second. */
export const getDecelerationRate = ({ props: { decelerationRate } }: NativeView) =>
  slowing[decelerationRate as keyof typeof slowing] ?? (Number(decelerationRate) || slowing.normal)

/** Where it comes to rest once the finger has left it, and whether it may rest there only. */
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
