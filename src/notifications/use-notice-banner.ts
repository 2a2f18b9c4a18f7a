import { useEffect, useMemo, useState } from 'react'
import { usePanGesture } from 'react-native-gesture-handler'
import { useSharedValue, withTiming } from 'react-native-reanimated'
import { BANNER_SLIDE_DURATION, createBannerTimer, HIDDEN_BANNER_OFFSET } from './banner-timer'
import type { ShownNotification } from './local-notification'

/** Moves the banner of a notice. The banner of the next notice starts at the current position. */
export const useNoticeBanner = (notification: ShownNotification) => {
  const offset = useSharedValue(HIDDEN_BANNER_OFFSET)
  const [gone, setGone] = useState<ShownNotification>()

  const stay = useMemo(
    () =>
      createBannerTimer(notification, {
        getOffset: () => offset.get(),
        slideTo: (place) => offset.set(withTiming(place, { duration: BANNER_SLIDE_DURATION })),
        onGone: () => setGone(notification),
      }),
    [notification, offset],
  )
  useEffect(() => stay.hold, [stay])

  const drag = usePanGesture({
    runOnJS: true,
    activeOffsetY: [-5, 5],
    onBegin: stay.hold,
    onActivate: stay.letNextFollow,
    onUpdate: ({ translationY }) => offset.set(translationY < 0 ? translationY : translationY / 8),
    onFinalize: stay.letGo,
  })

  return {
    offset,
    drag,
    show: stay.show,
    hide: stay.hide,
    /** False while the banner moves. A press is then ignored, because the user may have meant something else. */
    isStill: () => offset.get() === 0,
    isGone: gone === notification,
  }
}
