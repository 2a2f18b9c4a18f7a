import { useEffect, useEffectEvent, useRef } from 'react'
import type { ViewInstance } from 'react-native'
import { phoneFrameOffset } from '@/platform/phone-frame'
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
 * Has the 3D view stand where the returned handle's view is, as long as it is wanted there. Otherwise it belongs into the
 * tab bar.
 */
export const useUnityPlace = (position: UnityViewPosition, isWanted: boolean, onPlaced = () => {}) => {
  const placeholder = useRef<ViewInstance>(null)
  const isMeasured = useRef(false)
  const tellPlaced = useEffectEvent(onPlaced)

  useEffect(() => {
    if (!isWanted) return
    let isLeft = false
    const place = () =>
      placeholder.current?.measure((_x, _y, width, height, pageX, pageY) => {
        if (isLeft) return
        const holder = service.getPosition()
        const offset = phoneFrameOffset()
        const left = position === NavBar ? (deviceWidth - width) / 2 : pageX - offset.x
        isMeasured.current = true
        places[position].set({ pageX: left, pageY: pageY - offset.y, width, height })
        tellPlaced()
        service.setSplashScreenTimeoutApplied()
        if (position === NavBar && holder !== NavBar) places[holder].apply() // a screen was faster
      })
    const delay = service.getIsSplashScreenTimeoutApplied() ? 0 : SPLASH_TIME
    const timer = isMeasured.current ? undefined : setTimeout(place, delay)
    if (isMeasured.current && position !== NavBar) {
      places[position].apply()
      tellPlaced()
    }

    return () => {
      isLeft = true
      clearTimeout(timer)
      if (position !== NavBar && service.getPosition() === position) service.applyTopBarCoordinates()
    }
  }, [position, isWanted])

  return placeholder
}
