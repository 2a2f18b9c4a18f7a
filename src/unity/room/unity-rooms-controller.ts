import { Rooms } from '@/engine/looks'
import { roomsPositions } from '@/engine/room-items'
import { UnityManager } from '@/engine/unity-manager'
import { UnityReleaseManager } from '@/engine/unity-release-manager'
import { canShowRoomItem } from './can-show-room-item'
import { preloadItem } from './unity-camera-manager'

export type RoomName = keyof typeof Rooms
const { DefaultRoom } = Rooms

let appliedRoom: RoomName = DefaultRoom
/** The newest requested room. It becomes `appliedRoom` after it has loaded. */
let wantedRoom: RoomName = DefaultRoom

/** Shows a room around the totem. For the default room, removes the current room. */
export const UnityRoomsController = {
  getCurrentRoom: () => appliedRoom,

  async setRoom(room: RoomName) {
    if (room === wantedRoom) return
    wantedRoom = room
    if (room !== DefaultRoom) await preloadItem(room)
    if (room !== wantedRoom || room === appliedRoom) return
    UnityRoomsController.removeRoomIfApplied()
    if (room === DefaultRoom || !canShowRoomItem(room)) return
    appliedRoom = wantedRoom = room
    await UnityManager.createRoomItem(room, roomsPositions[room], false, false)
  },

  removeRoomIfApplied() {
    const room = appliedRoom
    appliedRoom = wantedRoom = DefaultRoom
    if (room === DefaultRoom) return
    UnityManager.removeRoomItem(roomsPositions[room])
    UnityReleaseManager.releaseRoomItem(room, () => appliedRoom === room)
  },
}
