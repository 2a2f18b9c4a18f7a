import { Rooms } from '@/engine/looks'
import { roomsPositions } from '@/engine/room-items'
import { UnityManager } from '@/engine/unity-manager'
import { UnityReleaseManager } from '@/engine/unity-release-manager'
import { canShowRoomItem } from './can-show-room-item'
import { preloadItem } from './unity-camera-manager'

export type RoomName = keyof typeof Rooms
const { DefaultRoom } = Rooms

let appliedRoom: RoomName = DefaultRoom
/** Another one than that as long as it loads. */
let wantedRoom: RoomName = DefaultRoom

/** Puts up the room around the totem. The engine's own one stands wherever there is no other. */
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
