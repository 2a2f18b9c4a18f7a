import { useEffect, useState } from 'react'
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native'
import { delay, distinctUntilChanged, map, merge, skip, switchMap, tap } from 'rxjs'
import { openLayers$ } from '@/components/layers/open-layers'
import { drawn$ } from '@/core/drawn'
import { Navigator, navigator } from '@/navigation/navigator'
import { phoneFrameOffset } from '@/platform/screen/phone-frame'

/** As long as a double press takes, and as somebody needs to see that something else has come, in ms. */
const NOTICE = 300
const FINGER = 40

let finger = { x: 0, y: 0 }

/** For the view around everything. It leaves each touch to what lies there. */
export const followFinger = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
  finger = { x: pageX, y: pageY }
  return false
}

const isPopup = () => 'onComplete' in (navigator.getCurrentRoute?.()?.params ?? {})

const placeOfFinger = (): ViewStyle => {
  const frame = phoneFrameOffset()
  const left = finger.x - frame.x - FINGER / 2
  const top = finger.y - frame.y - FINGER / 2
  return { height: FINGER, left, position: 'absolute', top, width: FINGER }
}

/** Lies over a screen or sheet that has just come or gone: a press there was meant for what had been in its place. */
export const FingerShield = ({ zIndex }: { zIndex: number }) => {
  const [place, setPlace] = useState<ViewStyle>()

  useEffect(() => {
    // Popups come by themselves, wherever somebody is about to press. What a press brings can be pressed elsewhere at once.
    const screens$ = Navigator.screenChanged$.pipe(map(() => (isPopup() ? StyleSheet.absoluteFill : placeOfFinger())))
    const sheets$ = openLayers$.pipe(
      map((layers) => layers.includes('sheets')),
      distinctUntilChanged(),
      skip(1),
      map(placeOfFinger),
    )
    const shielding = merge(screens$, sheets$)
      .pipe(
        tap(setPlace),
        switchMap(() => drawn$.pipe(delay(NOTICE))),
      )
      .subscribe(() => setPlace(undefined))
    return () => shielding.unsubscribe()
  }, [])

  return place && <View style={[place, { zIndex }]} />
}
