import { useEffect, useEffectEvent, useRef } from 'react'
import { useWindowDimensions, type ViewInstance } from 'react-native'
import { UnityManager } from '@/engine/unity-manager'
import { getApplicationOffset } from '@/platform/screen/application-area'
import { deviceWidth } from '@/resources/theme/metrics'
import { unityViewService as service, UnityViewPosition } from './unity-view-service'

const { NavBar, TotemScreen, ShopTotemCustomization } = UnityViewPosition
const SPLASH_TIME = 2000

const places = {
  [NavBar]: { set: service.setTopBarCoordinates, apply: service.applyTopBarCoordinates },
  [TotemScreen]: {
    set: service.setTotemCustomizationScreenCoordinates,
    apply: service.applyTotemCustomizationScreenCoordinates,
  },
  [ShopTotemCustomization]: {
    set: service.setShopTotemCustomizationCoordinates,
    apply: service.applyShopTotemCustomizationCoordinates,
  },
}

/**
 * Returns a ref for an element. While `isWanted` is true, the 3D view is at this element. Afterwards, the view moves
 * back to the tab bar.
 */
export const useUnityViewPlacement = (position: UnityViewPosition, isWanted: boolean, onPlaced = () => {}) => {
  const placeholder = useRef<ViewInstance>(null)
  const { height: windowHeight } = useWindowDimensions()
  /** The window's height at the last measurement. */
  const isMeasuredIn = useRef<number>(undefined)
  const tellPlaced = useEffectEvent(onPlaced)

  useEffect(() => {
    if (!isWanted) return
    let isLeft = false
    const place = () =>
      placeholder.current?.measure((x, _y, width, height, _pageX, pageY) => {
        // Does nothing if the user has left the screen. `width` is 0 while another screen covers the element.
        if (isLeft || width === 0) return
        // Uses `x`, because `pageX` would be wrong while the screen slides in.
        const left = position === NavBar ? (deviceWidth - width) / 2 : x
        isMeasuredIn.current = windowHeight
        const isScreenFaster = position === NavBar && service.getPosition() !== NavBar
        const tell = isScreenFaster ? service.keepTopBarCoordinates : places[position].set
        tell({ pageX: left, pageY: pageY - getApplicationOffset().y, width, height })
        tellPlaced()
        service.setSplashScreenTimeoutApplied()
      })
    const isStarted = service.getIsSplashScreenTimeoutApplied() || UnityManager.canShowUnityScene
    const isMeasured = isMeasuredIn.current === windowHeight
    const timer = isMeasured ? undefined : setTimeout(place, isStarted ? 0 : SPLASH_TIME)
    if (isMeasured && position !== NavBar) {
      places[position].apply()
      tellPlaced()
    }

    return () => {
      isLeft = true
      clearTimeout(timer)
      if (position !== NavBar && service.getPosition() === position) service.applyTopBarCoordinates()
    }
  }, [position, isWanted, windowHeight])

  return placeholder
}
