import { useState } from 'react'
import { usePanGesture } from 'react-native-gesture-handler'
import { useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { suppressClick } from '@/platform/touch/suppress-click'
import { withTouchAction } from '@/platform/touch/with-touch-action'

interface CarouselOptions {
  count: number
  pageWidth: number
  /** Whether it goes round. Otherwise all pages stand still, side by side. */
  isMoving: boolean
  /** The page that is in the middle at first. */
  start?: number
  /** A swipe begins. The next page then counts as the one in front at once. */
  onTurn?: () => void
}

/** How far a flick carries, in seconds of its speed. */
const CARRY = 0.15

/** The shortest way from one page to another, on a strip that has no end. */
export const getCarouselDistance = (from: number, to: number, count: number) => {
  'worklet'
  const way = to - from
  return way - count * Math.round(way / count)
}

/** A strip of pages that finger, mouse and keyboard move. `front` is the page in the middle, or on its way there. */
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
      failOffsetY: [-15, 15], // the screen is scrolled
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
