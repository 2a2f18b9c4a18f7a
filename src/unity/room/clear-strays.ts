import { whenIdle } from '@/platform/when-idle'
import { Rooms } from '../engine/looks'
import { Header } from '../engine/messages'
import { RoomItemEffect, RoomItems } from '../engine/room-items'
import { UnityManager } from '../engine/unity-manager'
import { UnityLogger } from '../life/unity-logger'
import { UnityRoomsController } from '../looks/unity-rooms-controller'
import { UnityViewPosition, unityViewService } from '../view/unity-view-service'
import { mayStand } from './may-stand'
import { UnityPositionController } from './unity-position-controller'

const askEngine = async (names: string[], screen: string) => {
  const { Header: outcome, CallbackDataArray: shown } = await UnityManager.getActiveRoomItems()
  const items = names.filter((name) => outcome === Header.Fulfilled && shown.includes(name) && !mayStand(name))
  for (const name of items) UnityManager.releaseItem(name)
  if (items.length > 0) whenIdle(() => UnityLogger.logRoomItemDisplayedOnNotNeededScreenUnityCheck({ screen, items }))
}

/** Where nothing of ours was left, the engine may still show something. */
const clear = (left: string[], takeDown: () => void, names: object) => {
  const screen = unityViewService.getScreenLabel()
  if (left.length === 0) return void askEngine(Object.keys(names), screen)
  takeDown()
  whenIdle(() => UnityLogger.logRoomItemDisplayedOnNotNeededScreen({ screen, items: left }))
}

/** For all screens but the totem's own: takes down what should have gone with that one, and tells developers. */
export const clearStrays = () => {
  const things = [...UnityPositionController.getActivePositions()].filter(([, places]) => places.length > 0)
  clear(
    things.map(([item]) => item),
    UnityPositionController.setItems,
    { ...RoomItems, ...RoomItemEffect },
  )
  if (unityViewService.getPosition() === UnityViewPosition.ShopTotemCustomization) return
  const room = UnityRoomsController.getCurrentRoom()
  clear(room === Rooms.DefaultRoom ? [] : [room], UnityRoomsController.removeRoomIfApplied, Rooms)
}
