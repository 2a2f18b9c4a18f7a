import { TabTitle } from '@/core/enums'
import { Rooms } from '@/engine/looks'
import { RoomItemEffect } from '@/engine/room-items'
import { UnityViewPosition, type UnityViewProps, unityViewService } from '../view/unity-view-service'

const { NavBar, TotemScreen } = UnityViewPosition

export const isTreatsTabOpen = ({ position, meta }: UnityViewProps) =>
  position === TotemScreen && meta?.totemCustomizationTab === TabTitle.Treats

/**
 * Whether the 3D view may show an item now. In the tab bar, it shows only sparkles. Treats appear only while the list
 * of treats is open.
 */
export const canShowRoomItem = (item: string) => {
  const view = unityViewService.getValue()
  if (item in RoomItemEffect) return view.position === NavBar
  if (item in Rooms) return view.position !== NavBar
  return isTreatsTabOpen(view)
}
