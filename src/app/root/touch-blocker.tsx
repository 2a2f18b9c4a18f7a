import { useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { delay, distinctUntilChanged, map, merge, skip, switchMap, tap } from 'rxjs'
import { activeLayers$ } from '@/components/layers/open-layers'
import { FINGERTIP_WIDTH, getTouchPosition } from '@/components/touch/touches'
import { rendered$ } from '@/core/rendered'
import { Navigator, navigator } from '@/navigation/navigator'
import { getApplicationOffset } from '@/platform/screen/application-area'

/** Until somebody has seen that something else has come, in ms. A longer one would slow down who goes back twice. */
const NOTICE = 300

const isPopup = () => 'onComplete' in (navigator.getCurrentRoute?.()?.params ?? {})

const beneathFinger = (): ViewStyle => {
  const finger = getTouchPosition()
  const frame = getApplicationOffset()
  const left = finger.x - frame.x - FINGERTIP_WIDTH / 2
  const top = finger.y - frame.y - FINGERTIP_WIDTH / 2
  return { height: FINGERTIP_WIDTH, left, position: 'absolute', top, width: FINGERTIP_WIDTH }
}

/** Lies over a screen or sheet that has just come or gone: a press there was meant for what had been in its place. */
export const TouchBlocker = ({ zIndex }: { zIndex: number }) => {
  const [place, setPlace] = useState<ViewStyle>()

  useEffect(() => {
    // Popups come by themselves, wherever somebody is about to press. What a press brings can be pressed elsewhere at once.
    const screens$ = Navigator.screenChanged$.pipe(map(() => (isPopup() ? StyleSheet.absoluteFill : beneathFinger())))
    const sheets$ = activeLayers$.pipe(
      map((layers) => layers.includes('sheets')),
      distinctUntilChanged(),
      skip(1),
      map(beneathFinger),
    )
    const shielding = merge(screens$, sheets$)
      .pipe(
        tap(setPlace),
        switchMap(() => rendered$.pipe(delay(NOTICE))),
      )
      .subscribe(() => setPlace(undefined))
    return () => shielding.unsubscribe()
  }, [])

  return place && <View style={[place, { zIndex }]} />
}
