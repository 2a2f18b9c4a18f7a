import type { WebSocket } from 'ws'
import type { World } from '../world/world'
import type { PushData } from '../world/world-types'

/** In place of the services that bring pushes to phones: a page hears of all that are sent to its address. */
export const sendPushesToSocket = (world: World, address: string, socket: WebSocket) => {
  const receive = (data: PushData) => socket.send(JSON.stringify(data))
  const listeners = world.phones.get(address) ?? new Set()
  world.phones.set(address, listeners.add(receive))
  socket.on('close', () => listeners.delete(receive))
}
