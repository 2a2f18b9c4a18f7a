import { type ComponentRef, useEffect, useRef } from 'react'
import type { View } from 'react-native'
import { deviceWidth } from '@/resources/theme/metrics'
import { unityViewService } from './unity-view-service'

const SPLASH_TIME = 2000

interface UnityViewOptions {
  isUnityEnabled: boolean
  /** The totem's own screen has the 3D view in a place of its own. */
  isNotUnityScreen: boolean
  /** A hidden bar stands below the edge, where nothing can be measured for later. */
  isBarShown: boolean
}

/** Puts the 3D view into the tab bar whenever it belongs there. The returned handle is for the room that it gets. */
export const useUnityView = ({ isUnityEnabled, isNotUnityScreen, isBarShown }: UnityViewOptions) => {
  const placeholder = useRef<ComponentRef<typeof View>>(null)
  const isPlaced = useRef(false)
  const belongsInBar = isUnityEnabled && isNotUnityScreen

  useEffect(() => {
    if (belongsInBar && isPlaced.current) unityViewService.applyTopBarCoordinates()
  }, [belongsInBar])

  useEffect(() => {
    if (!belongsInBar || !isBarShown || isPlaced.current) return
    const place = () =>
      placeholder.current?.measure((_x, _y, width, height, _pageX, pageY) => {
        isPlaced.current = true
        unityViewService.setTopBarCoordinates({ pageX: (deviceWidth - width) / 2, pageY, width, height })
        unityViewService.setSplashScreenTimeoutApplied()
      })
    const timer = setTimeout(place, unityViewService.getIsSplashScreenTimeoutApplied() ? 0 : SPLASH_TIME)
    return () => clearTimeout(timer)
  }, [belongsInBar, isBarShown])

  return placeholder
}
