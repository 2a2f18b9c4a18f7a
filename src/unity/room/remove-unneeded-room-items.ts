import { Rooms } from '@/engine/looks'
import { Header } from '@/engine/messages'
import { RoomItemEffect, RoomItems } from '@/engine/room-items'
import { UnityManager } from '@/engine/unity-manager'
import { whenIdle } from '@/platform/timing/when-idle'
import { UnityLogger } from '../unity-logger'
import { unityViewService } from '../view/unity-view-service'
import { canShowRoomItem } from './can-show-room-item'
import { UnityPositionController } from './unity-position-controller'
import { UnityRoomsController } from './unity-rooms-controller'

const names = Object.keys({ ...RoomItems, ...RoomItemEffect, ...Rooms })

/** Asks the 3D engine for its visible items, and removes the items that don't belong on this screen. */
const clearUnknown = async (screen: string) => {
  const { Header: outcome, CallbackDataArray: shown } = await UnityManager.getActiveRoomItems()
  if (outcome !== Header.Fulfilled) return
  const items = names.filter((name) => shown.includes(name) && !canShowRoomItem(name))
  for (const name of items) UnityManager.releaseItem(name)
  if (items.length > 0) whenIdle(() => UnityLogger.logRoomItemDisplayedOnNotNeededScreenUnityCheck({ screen, items }))
}

/** Removes and logs items that the totem's screen has left in the 3D view. Call this on all other screens. */
export const removeUnneededRoomItems = () => {
  const screen = unityViewService.getScreenLabel()
  const items: string[] = [...UnityPositionController.getActivePositions()]
    .filter(([, places]) => places.length > 0)
    .map(([item]) => item)
  UnityPositionController.setItems()

  const room = UnityRoomsController.getCurrentRoom()
  if (room !== Rooms.DefaultRoom && !canShowRoomItem(room)) {
    items.push(room)
    UnityRoomsController.removeRoomIfApplied()
  }

  if (items.length > 0) whenIdle(() => UnityLogger.logRoomItemDisplayedOnNotNeededScreen({ screen, items }))
  void clearUnknown(screen)
}
