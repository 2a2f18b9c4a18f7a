import { useState } from 'react'
import { usePanGesture } from 'react-native-gesture-handler'
import { useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { suppressClick } from '@/platform/touch/suppress-click'
import { withTouchAction } from '@/platform/touch/with-touch-action'

interface CarouselOptions {
  count: number
  pageWidth: number
  /** Whether the user can swipe the row. */
  isMoving: boolean
  /** The index of the page that is in the middle at first. */
  start?: number
  /** Called when a swipe begins. With this callback, `front` changes before the swipe has ended. */
  onTurn?: () => void
}

/** In seconds. A released row moves to the page that it would reach after this time. */
const CARRY = 0.15

/** Returns the shortest distance between two pages of an endless row, in pages. Negative if `to` is on the left. */
export const getCarouselDistance = (from: number, to: number, count: number) => {
  'worklet'
  const way = to - from
  return way - count * Math.round(way / count)
}

/**
 * Returns the state and the gesture of a row of pages. `front` is the number of the page in the middle. In an endless
 * row, the index of this page is `front` modulo `count`.
 */
export const useCarousel = ({ count, pageWidth, isMoving, start = 0, onTurn }: CarouselOptions) => {
  const offset = useSharedValue(start)
  const hasTurned = useSharedValue(false)
  const [front, setFront] = useState(start)
  const turnTo = (page: number) => {
    if (!onTurn) return
    setFront(page)
    onTurn()
  }

  const pan = usePanGesture(
    withTouchAction('pan-y', {
      enabled: isMoving,
      activeOffsetX: [-10, 10],
      failOffsetY: [-15, 15], // lets a vertical movement of the finger scroll the screen
      onActivate: () => {
        'worklet'
        hasTurned.value = false
        scheduleOnRN(suppressClick)
      },
      onUpdate: ({ changeX }) => {
        'worklet'
        if (changeX !== 0 && !hasTurned.value) {
          hasTurned.value = true
          scheduleOnRN(turnTo, changeX < 0 ? Math.floor(offset.value) + 1 : Math.ceil(offset.value) - 1)
        }
        offset.value -= changeX / pageWidth
      },
      onDeactivate: ({ velocityX }) => {
        'worklet'
        const page = Math.round(offset.value - (velocityX * CARRY) / pageWidth)
        offset.value = withTiming(page)
        scheduleOnRN(setFront, page)
      },
    }),
  )

  const moveBy = (pages: number) => {
    offset.value = withTiming(front + pages)
    setFront(front + pages)
  }

  return {
    pan,
    offset,
    front,
    distanceOf: (page: number) => Math.abs(getCarouselDistance(front, page, count)),
    moveBy,
    moveTo: (page: number) => {
      if (isMoving) moveBy(getCarouselDistance(front, page, count))
    },
  }
}
