import { DAY, MINUTE } from '@/core/utilities/duration'
import { sendServerEvent } from './server-events'
import { sendTotemNeeds } from './totem'
import type { User } from './user'
import type { World } from './world'

const TEN_MINUTES = 10 * MINUTE

/** Returns the users whose application is open. */
const present = (world: World): User[] =>
  [...world.users.values()].filter(({ id }) => (world.streams.get(id)?.listeners.size ?? 0) > 0)

const makeHungry = (world: World) => {
  for (const user of present(world).filter(({ totem }) => totem)) {
    const { appetite, communication, leisure } = user.needs
    user.needs = {
      appetite: Math.max(0, appetite - 1),
      communication: Math.max(0, communication - 1),
      leisure: Math.max(0, leisure - 1),
    }
    sendTotemNeeds(world, user)
  }
  world.later(TEN_MINUTES, () => makeHungry(world))
}

const openDay = (world: World) => {
  for (const { id } of world.users.values()) sendServerEvent(world, id, 'event.benefits.rewards.daily.updated', {})
  awaitMidnight(world)
}

const awaitMidnight = (world: World) => world.later(DAY - (Date.now() % DAY), () => openDay(world))

/**
 * Starts the timers of the server. Every ten minutes, the totems of connected users get hungrier. Each day has a new
 * reward.
 */
export const startTimers = (world: World) => {
  world.later(TEN_MINUTES, () => makeHungry(world))
  awaitMidnight(world)
}
