import { Rooms } from '@/engine/looks'
import { roomsPositions } from '@/engine/room-items'
import { UnityManager } from '@/engine/unity-manager'
import { UnityReleaseManager } from '@/engine/unity-release-manager'
import { mayStand } from './may-stand'
import { preloadItem } from './unity-camera-manager'

export type Room = keyof typeof Rooms
const { DefaultRoom } = Rooms

let appliedRoom: Room = DefaultRoom
/** Another one than that as long as it loads. */
let wantedRoom: Room = DefaultRoom

/** Puts up the room around the totem. The engine's own one stands wherever there is no other. */
export const UnityRoomsController = {
  getCurrentRoom: () => appliedRoom,

  async setRoom(room: Room) {
    if (room === wantedRoom) return
    wantedRoom = room
    if (room !== DefaultRoom) await preloadItem(room)
    if (room !== wantedRoom || room === appliedRoom) return
    UnityRoomsController.removeRoomIfApplied()
    if (room === DefaultRoom || !mayStand(room)) return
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
