import { useEffect } from 'react'
import { context } from '@/context'
import type { TotemCustomizationTabs } from '@/core/enums'
import { LoadState } from '@/core/framework'
import { UnityItemsMapper } from '@/engine/items-mapper'
import { MobileToUnityTotems, Rooms, unitySkinOf } from '@/engine/looks'
import { UnityApplyDataController } from '@/engine/unity-apply-data-controller'
import { UnityReleaseManager } from '@/engine/unity-release-manager'
import { isAnyLoading } from '@/models/unity/unity-state'
import { has3dView } from '@/platform/three-d-view/three-d-view'
import { useTotemId } from './current-user'
import { useStream } from './use-stream'

/** What the 3D engine has loaded for the user's kind of totem. */
const useTotemData = () => {
  const totemId = useTotemId()
  const totemData = useStream(context.unity.selectors.totemData$)
  return totemId ? totemData[MobileToUnityTotems[totemId]] : undefined
}

/** Whether the 3D view is loading what a treat puts into the room. */
export const useIsItemLoading = (treatId = '') =>
  useStream(context.unity.selectors.isItemLoading$(UnityItemsMapper.mapMobileItemToUnity(treatId) ?? ''))

export const useIsSkinLoading = (skinName?: string) => {
  const { skinsData = {} } = useTotemData() ?? {}
  const skin = unitySkinOf(skinName)
  return skin !== undefined && isAnyLoading(skinsData, [skin])
}

export const useIsAnySkinLoading = () => isAnyLoading(useTotemData()?.skinsData)

export const useIsAnyItemLoading = () => isAnyLoading(useStream(context.unity.selectors.items$))

export const useIsAnyCustomizationItemLoading = () => {
  const { leathers, accessories, eyes } = useTotemData() ?? {}
  const items = useStream(context.unity.selectors.items$)
  return [leathers, accessories, eyes].some((states) => isAnyLoading(states)) || isAnyLoading(items, Object.keys(Rooms))
}

/** Whether a room is seen around the totem. The 3D view has to load it first. */
export const useIsRoomShown = (roomId?: string | null) => {
  const loadStates = useStream(UnityApplyDataController.unityApplyDataLoadState$)
  return !!roomId && (!has3dView() || loadStates[roomId] === LoadState.Fulfilled)
}

/** Frees what was tried on in a tab of the outfits, once that tab is left. */
export const useRelease = (tab: TotemCustomizationTabs) =>
  useEffect(
    () => () => {
      UnityReleaseManager.release(tab)
    },
    [tab],
  )
