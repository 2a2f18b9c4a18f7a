import type { World } from './world'
import type { PushData } from './world-types'

/** Logs a push, and sends it to the user's open pages, which have a socket for pushes. */
export const sendPush = (world: World, userId: string, data: PushData) => {
  world.pushes.push({ userId, data })
  for (const address of world.users.get(userId)?.pushAddresses ?? []) {
    for (const receive of world.phones.get(address) ?? []) receive(data)
  }
}
