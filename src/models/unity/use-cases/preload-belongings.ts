import type { DailyReward } from '@/api/rest/records'
import {
  DailyRewardBenefitType,
  TotemCustomizationCategory,
  TotemCustomizationCategorySingular,
  TotemOutfitType,
} from '@/core/enums'
import { createUseCase, LoadState, promisifyAction } from '@/core/framework'
import { inOrder, type Work } from '@/core/work'
import { getUnityItemName } from '@/engine/looks'
import type { UnityDeps } from '../unity-reducers'
import { getLoadStates } from '../unity-state'
import {
  getUnityTotemName,
  preloadAccessoryAction,
  preloadEyesAction,
  preloadItemAction,
  preloadLeatherAction,
  preloadSkinAction,
} from './preload-assets'

/** Loads the missing skins of the user's totem one after another. Skips skins that have failed to load before. */
export const { action: preloadSkinsAction } = createUseCase(
  'unity.preload-skins',
  inOrder(async (_: void, { deps, request }: Work<UnityDeps>) => {
    const skins = getLoadStates(deps.getState(), { kind: 'skinsData', totem: getUnityTotemName(deps) }) ?? {}
    for (const [unitySkinName, entry] of Object.entries(skins))
      if (entry?.loadState === LoadState.Initial)
        await request(() => promisifyAction(preloadSkinAction, { unitySkinName }))
  }),
)

const { Accessory, Eye, Room, SkinTone } = TotemCustomizationCategorySingular

const preloadOutfit: Partial<Record<string, (id: string, deps: UnityDeps) => void>> = {
  [Accessory]: (accessoryId) => preloadAccessoryAction({ accessoryId }),
  [Eye]: (eyeId) => preloadEyesAction({ eyeId }),
  [SkinTone]: (leatherId) => preloadLeatherAction({ leatherId }),
  [Room]: (roomId) => preloadItemAction({ unityItemName: getUnityItemName(TotemCustomizationCategory.Rooms, roomId) }),
  [TotemOutfitType.Skin]: (ending, { getCurrentUserTotem }) =>
    preloadSkinAction({ skinId: `skin-body-${getCurrentUserTotem().totemId}-${ending}` }),
}

/** Loads the item of a daily reward in advance, because the user may use it next. */
export const { action: preloadDailyRewardAction } = createUseCase(
  'unity.preload-daily-reward',
  inOrder(({ reward }: { reward: DailyReward }, { deps }: Work<UnityDeps>) => {
    const [{ type, itemKey = '' } = {}] = reward.benefits
    if (type === DailyRewardBenefitType.Consumable) preloadItemAction({ treatId: itemKey })
    if (type === DailyRewardBenefitType.Outfit) {
      const [category = '', ...id] = itemKey.split(':')
      preloadOutfit[category]?.(id.join(':'), deps)
    }
  }),
)
