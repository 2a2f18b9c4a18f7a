import { context } from '@/context'
import { UnityItemsMapper } from '@/engine/items-mapper'
import { getUnitySkinName, MobileToUnityTotems, Rooms } from '@/engine/looks'
import { useTotemId } from '@/hooks/current-user'
import { useStream } from '@/hooks/use-stream'
import { isAnyAssetLoading } from '@/models/unity/unity-state'

/** Returns the loading states of the totem's skins and items in the 3D engine. */
const useTotemData = () => {
  const totemId = useTotemId()
  const totemData = useStream(context.unity.selectors.totemData$)
  return totemId ? totemData[MobileToUnityTotems[totemId]] : undefined
}

/** Whether the 3D view is loading the item that a treat puts into the totem's room. */
export const useIsItemLoading = (treatId = '') =>
  useStream(context.unity.selectors.isItemLoading$(UnityItemsMapper.mapMobileItemToUnity(treatId) ?? ''))

export const useIsSkinLoading = (skinName?: string) => {
  const { skinsData = {} } = useTotemData() ?? {}
  const skin = getUnitySkinName(skinName)
  return skin !== undefined && isAnyAssetLoading(skinsData, [skin])
}

export const useIsAnySkinLoading = () => isAnyAssetLoading(useTotemData()?.skinsData)

export const useIsAnyItemLoading = () => isAnyAssetLoading(useStream(context.unity.selectors.items$))

export const useIsAnyCustomizationItemLoading = () => {
  const { leathers, accessories, eyes } = useTotemData() ?? {}
  const items = useStream(context.unity.selectors.items$)
  return (
    [leathers, accessories, eyes].some((states) => isAnyAssetLoading(states)) ||
    isAnyAssetLoading(items, Object.keys(Rooms))
  )
}
