import { useEffect } from 'react'
import type { TotemCustomizationTabs } from '@/core/enums'
import { UnityReleaseManager } from '@/engine/unity-release-manager'

/** Frees what was tried on in a tab of the outfits, once that tab is left. */
export const useRelease = (tab: TotemCustomizationTabs) =>
  useEffect(
    () => () => {
      UnityReleaseManager.release(tab)
    },
    [tab],
  )
