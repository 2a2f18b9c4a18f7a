import { useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { delay, distinctUntilChanged, map, merge, skip, switchMap, tap } from 'rxjs'
import { activeLayers$ } from '@/components/layers/open-layers'
import { FINGERTIP_WIDTH, getTouchPosition } from '@/components/touch/touches'
import { rendered$ } from '@/core/rendered'
import { Navigator, navigator } from '@/navigation/navigator'
import { getApplicationOffset } from '@/platform/screen/application-area'

/** In ms. How long touches are blocked after a screen is rendered. */
const NOTICE = 300

const isPopup = () => 'onComplete' in (navigator.getCurrentRoute?.()?.params ?? {})

const beneathFinger = (): ViewStyle => {
  const finger = getTouchPosition()
  const frame = getApplicationOffset()
  const left = finger.x - frame.x - FINGERTIP_WIDTH / 2
  const top = finger.y - frame.y - FINGERTIP_WIDTH / 2
  return { height: FINGERTIP_WIDTH, left, position: 'absolute', top, width: FINGERTIP_WIDTH }
}

/**
 * Blocks touches for a moment after a screen or sheet opens or closes. Such a touch is often meant for the previous
 * screen.
 */
export const TouchBlocker = ({ zIndex }: { zIndex: number }) => {
  const [place, setPlace] = useState<ViewStyle>()

  useEffect(() => {
    // A popup may open at any moment, so the whole screen is blocked. Other screens usually open after a tap, so only
    // the area of this tap is blocked, to ignore a double tap.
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
