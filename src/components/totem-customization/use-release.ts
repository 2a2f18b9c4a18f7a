import { useEffect } from 'react'
import type { TotemCustomizationTabs } from '@/core/enums'
import { UnityReleaseManager } from '@/engine/unity-release-manager'

/** When the user leaves a tab of the outfits, the 3D view releases the memory of the items on this tab. */
export const useRelease = (tab: TotemCustomizationTabs) =>
  useEffect(
    () => () => {
      UnityReleaseManager.release(tab)
    },
    [tab],
  )
