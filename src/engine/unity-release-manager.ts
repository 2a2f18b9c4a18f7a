import { TotemCustomizationTabs as Tabs } from '@/core/enums'
import { whenIdle } from '@/platform/timing/when-idle'
import { UnityManager } from './unity-manager'

const { releaseAccessories, releaseEyes, releaseLeathers } = UnityManager

/** Rooms are released as they are taken down. */
const releases: Partial<Record<string, (() => void)[]>> = {
  [Tabs.Skins]: [releaseAccessories, releaseEyes, releaseLeathers],
  [Tabs.Accessories]: [releaseAccessories],
  [Tabs.SkinTones]: [releaseLeathers],
  [Tabs.Eyes]: [releaseEyes],
}

/** Frees what the 3D view no longer shows, once nothing moves. */
export const UnityReleaseManager = {
  /** What was tried on in a tab of the outfits. */
  release: (tab: string) =>
    whenIdle(() => {
      for (const release of releases[tab] ?? []) release()
    }),
  /** It may stand there again by then. */
  releaseRoomItem: (item: string, isBack: () => boolean) =>
    whenIdle(() => {
      if (!isBack()) UnityManager.releaseItem(item)
    }),
}
