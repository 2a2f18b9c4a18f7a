import { useCallback, useEffect, useRef } from 'react'
import { type SharedValue, withTiming } from 'react-native-reanimated'
import type { TotemCustomizationTabs } from '@/core/enums'
import { totemCustomizationOutfitsAnimationConfig } from './scene-layout'
import { useRelease } from './use-release'

const FADE_OUT = 100 // in ms, the time in which the items of the previous category fade out

interface TabSwitch {
  activeTab: TotemCustomizationTabs
  setActiveTab: (tab: TotemCustomizationTabs) => void
  horizontalTabsOpacity: SharedValue<number>
  contentOnMountProgress: SharedValue<number>
}

/** Lets a category of outfits fade out before the next category fades in. */
export const useTabTransition = ({
  activeTab,
  setActiveTab,
  horizontalTabsOpacity,
  contentOnMountProgress,
}: TabSwitch) => {
  const opening = useRef<ReturnType<typeof setTimeout>>(undefined)
  useRelease(activeTab)

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new tab, so that the tab fades in
  useEffect(() => {
    horizontalTabsOpacity.value = withTiming(1, totemCustomizationOutfitsAnimationConfig)
    contentOnMountProgress.value = withTiming(1, totemCustomizationOutfitsAnimationConfig)
  }, [activeTab, horizontalTabsOpacity, contentOnMountProgress])

  return useCallback(
    (tab: TotemCustomizationTabs) => {
      horizontalTabsOpacity.value = withTiming(0, { duration: FADE_OUT })
      contentOnMountProgress.value = withTiming(0, { duration: FADE_OUT })
      clearTimeout(opening.current)
      opening.current = setTimeout(setActiveTab, FADE_OUT, tab)
    },
    [setActiveTab, horizontalTabsOpacity, contentOnMountProgress],
  )
}
