import { getFeed } from '../world/relations'
import type { World } from '../world/world'
import { addAnna, addNewcomer, addSupportAccount } from './accounts'
import { fillDefaultScenario } from './default'
import { fillLongDataScenario } from './long-data'
import { addPeople } from './people'

/** The test data that the server can start with. Each function fills an empty `World`. */
export const scenarios = {
  default: fillDefaultScenario,

  /** A user who has just signed up, and people for the feed. */
  newcomer: (world: World) => {
    addNewcomer(world)
    addSupportAccount(world)
    addPeople(world)
  },

  /** Anna has no matches, likes or chats yet, but there are people in her feed. */
  'fresh-start': (world: World) => {
    addAnna(world)
    addSupportAccount(world)
    addPeople(world)
  },

  /** Anna has swiped everybody, so her feed is empty. */
  'empty-feed': (world: World) => {
    const anna = addAnna(world)
    addSupportAccount(world)
    addPeople(world)
    for (const other of getFeed(world, anna)) anna.opinions.set(other.id, 'dislike')
  },

  'long-data': fillLongDataScenario,

  /**
   * Like the default scenario, but people react to Anna. They answer her messages, and most of them return her likes.
   */
  lively: (world: World) => {
    fillDefaultScenario(world)
    world.isLively = true
  },
}

export type ScenarioName = keyof typeof scenarios

export const isScenarioName = (name: string): name is ScenarioName => Object.hasOwn(scenarios, name)
