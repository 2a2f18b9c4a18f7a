import { TabTitle } from '@/core/enums'
import { Rooms } from '@/engine/looks'
import { RoomItemEffect } from '@/engine/room-items'
import { UnityViewPosition, type UnityViewProps, unityViewService } from '../view/unity-view-service'

const { NavBar, TotemScreen } = UnityViewPosition

export const isTreatsTabOpen = ({ position, meta }: UnityViewProps) =>
  position === TotemScreen && meta?.totemCustomizationTab === TabTitle.Treats

/**
 * Whether something may stand around the totem where the 3D view is now: sparkles in the tab bar, rooms on the totem's
 * own tab and in the shop, and what the totem was given only among the treats.
 */
export const canShowRoomItem = (item: string) => {
  const view = unityViewService.getValue()
  if (item in RoomItemEffect) return view.position === NavBar
  if (item in Rooms) return view.position !== NavBar
  return isTreatsTabOpen(view)
}
