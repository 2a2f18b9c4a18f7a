import type { WebSocket } from 'ws'
import type { World } from '../world/world'
import type { PushData } from '../world/world-types'

/** Sends all pushes for a push address to an open page. This replaces the push services of Apple and Google. */
export const sendPushesToSocket = (world: World, address: string, socket: WebSocket) => {
  const receive = (data: PushData) => socket.send(JSON.stringify(data))
  const listeners = world.phones.get(address) ?? new Set()
  world.phones.set(address, listeners.add(receive))
  socket.on('close', () => listeners.delete(receive))
}
