import { TotemCustomizationCategory } from '@/core/enums'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { UnityMessages } from '@/core/logger'
import { UnityItemsMapper } from '@/engine/items-mapper'
import { getUnityItemName, getUnitySkinName, MobileToUnityTotems } from '@/engine/looks'
import { UnityManager } from '@/engine/unity-manager'
import type { UnityDeps } from '../unity-reducers'
import { createAssetLoader } from './create-asset-loader'

const { Accessories, Eyes, SkinTones } = TotemCustomizationCategory

/** The engine's name for the user's kind of totem. */
export const getUnityTotemName = ({ getCurrentUserTotem }: UnityDeps) => {
  const { totemId } = getCurrentUserTotem()
  return totemId && MobileToUnityTotems[totemId]
}

const nameOfSkin = (skinId: string, { getCurrentUserTotem, getTotemsConfig }: UnityDeps) =>
  getUnitySkinName(getTotemsConfig()[getCurrentUserTotem().totemId ?? '']?.skins[skinId]?.name)

/** Names an asset, either by the application's id or by the 3D engine's name. */
type IdOrName<Key extends string> = ActionOptions & { [K in Key]?: string }

export const { action: preloadSkinAction } = createUseCase(
  'unity.preload-skin',
  createAssetLoader({
    kind: 'skinsData',
    find: ({ skinId, unitySkinName }: IdOrName<'skinId' | 'unitySkinName'>, deps) => ({
      totem: getUnityTotemName(deps),
      name: skinId ? nameOfSkin(skinId, deps) : unitySkinName,
    }),
    ask: UnityManager.preloadSkin,
    messages: { loaded: UnityMessages.LoadUnitySkinDelay, failed: UnityMessages.LoadUnitySkinError },
    describe: ({ skinId }, unitySkin) => ({ skinId, unitySkin }),
  }),
)

export const { action: preloadAccessoryAction } = createUseCase(
  'unity.preload-accessory',
  createAssetLoader({
    kind: 'accessories',
    find: ({ accessoryId, unityAccessoryName }: IdOrName<'accessoryId' | 'unityAccessoryName'>, deps) => ({
      totem: getUnityTotemName(deps),
      name: accessoryId ? getUnityItemName(Accessories, accessoryId) : unityAccessoryName,
    }),
    ask: UnityManager.preloadAccessory,
    messages: { loaded: UnityMessages.LoadUnityAccessoryDelay, failed: UnityMessages.LoadUnityAccessoryError },
    describe: ({ accessoryId }, unityAccessory) => ({ accessoryId, unityAccessory }),
  }),
)

/** Loads a skin tone. The 3D engine calls skin tones "leather". */
export const { action: preloadLeatherAction } = createUseCase(
  'unity.preload-leather',
  createAssetLoader({
    kind: 'leathers',
    find: ({ leatherId, unityLeatherName }: IdOrName<'leatherId' | 'unityLeatherName'>, deps) => ({
      totem: getUnityTotemName(deps),
      name: leatherId ? getUnityItemName(SkinTones, leatherId) : unityLeatherName,
    }),
    ask: UnityManager.preloadLeather,
    messages: { loaded: UnityMessages.LoadUnityLeatherDelay, failed: UnityMessages.LoadUnityLeatherError },
    describe: ({ leatherId }, unityLeather) => ({ leatherId, unityLeather }),
  }),
)

export const { action: preloadEyesAction } = createUseCase(
  'unity.preload-eyes',
  createAssetLoader({
    kind: 'eyes',
    find: ({ eyeId, unityEyesName }: IdOrName<'eyeId' | 'unityEyesName'>, deps) => ({
      totem: getUnityTotemName(deps),
      name: eyeId ? getUnityItemName(Eyes, eyeId) : unityEyesName,
    }),
    ask: UnityManager.preloadEyes,
    messages: { loaded: UnityMessages.LoadUnityEyeDelay, failed: UnityMessages.LoadUnityEyeError },
    describe: ({ eyeId }, unityEyes) => ({ eyeId, unityEyes }),
  }),
)

/** Loads an item of the room, an effect or a whole room. */
export const { action: preloadItemAction } = createUseCase(
  'unity.preload-item',
  createAssetLoader({
    kind: 'items',
    find: ({ treatId, unityItemName }: IdOrName<'treatId' | 'unityItemName'>) => ({
      name: treatId ? UnityItemsMapper.mapMobileItemToUnity(treatId) : unityItemName,
    }),
    ask: (_totem, name) => UnityManager.preloadRoomItem(name),
    messages: { loaded: UnityMessages.LoadUnityItemDelay, failed: UnityMessages.LoadUnityItemError },
    describe: ({ treatId }, itemName) => ({ treatId, itemName }),
  }),
)
