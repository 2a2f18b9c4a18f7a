import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { UnityManager } from '@/engine/unity-manager'
import { useStream } from '@/hooks'
import { unityViewService } from './unity-view-service'

/** Shows the 3D view while the calling screen is focused. Hides the view if `hidden` is true. */
export const useUnityHide = (hidden: boolean) => {
  const canShow = useStream(UnityManager.canShowUnityScene$)

  useFocusEffect(
    useCallback(() => {
      if (!hidden && canShow) unityViewService.open()
      return unityViewService.hide
    }, [hidden, canShow]),
  )
}
