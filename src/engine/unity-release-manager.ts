import { TotemCustomizationTabs as Tabs } from '@/core/enums'
import { whenIdle } from '@/platform/timing/when-idle'
import { UnityManager } from './unity-manager'

const { releaseAccessories, releaseEyes, releaseLeathers } = UnityManager

/**
 * The functions that free the memory of items, for each tab of the outfits. Rooms aren't listed, because removing a
 * room also frees its memory.
 */
const releases: Partial<Record<string, (() => void)[]>> = {
  [Tabs.Skins]: [releaseAccessories, releaseEyes, releaseLeathers],
  [Tabs.Accessories]: [releaseAccessories],
  [Tabs.SkinTones]: [releaseLeathers],
  [Tabs.Eyes]: [releaseEyes],
}

/** Frees the memory of items that the 3D view no longer shows, as soon as the application is idle. */
export const UnityReleaseManager = {
  /** Frees the memory of the items that the totem has tried on in this tab of the outfits. */
  release: (tab: string) =>
    whenIdle(() => {
      for (const release of releases[tab] ?? []) release()
    }),
  /**
   * Frees the memory of an item of the room. Does nothing if `isBack` returns true, because the item is in the room
   * again.
   */
  releaseRoomItem: (item: string, isBack: () => boolean) =>
    whenIdle(() => {
      if (!isBack()) UnityManager.releaseItem(item)
    }),
}
