import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { UnityManager } from '@/engine/unity-manager'
import { useStream } from '@/hooks'
import { unityViewService } from './unity-view-service'

/** Shows the 3D view as long as the calling screen is in front and nothing hides it. */
export const useUnityHide = (hidden: boolean) => {
  const canShow = useStream(UnityManager.canShowUnityScene$)

  useFocusEffect(
    useCallback(() => {
      if (!hidden && canShow) unityViewService.open()
      return unityViewService.hide
    }, [hidden, canShow]),
  )
}
