import type { World } from './world'
import type { PushData } from './world-types'

/** Reaches the user's phones. An open page can be one, too: see `followPushes`. */
export const sendPush = (world: World, userId: string, data: PushData) => {
  world.pushes.push({ userId, data })
  for (const address of world.users.get(userId)?.pushAddresses ?? []) {
    for (const receive of world.phones.get(address) ?? []) receive(data)
  }
}
