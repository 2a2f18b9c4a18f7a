import { getFeed } from '../world/relations'
import type { World } from '../world/world'
import { addAnna, addNewcomer, addSupportAccount } from './accounts'
import { fillDefaultScenario } from './default'
import { fillLongDataScenario } from './long-data'
import { addPeople } from './people'

/** Each fills an empty world. */
export const scenarios = {
  default: fillDefaultScenario,

  /** Somebody who has just signed up, among people to meet. */
  newcomer: (world: World) => {
    addNewcomer(world)
    addSupportAccount(world)
    addPeople(world)
  },

  /** Anna has no matches, likes or chats; there are people to swipe. */
  'fresh-start': (world: World) => {
    addAnna(world)
    addSupportAccount(world)
    addPeople(world)
  },

  /** Anna has swiped everybody. */
  'empty-feed': (world: World) => {
    const anna = addAnna(world)
    addSupportAccount(world)
    addPeople(world)
    for (const other of getFeed(world, anna)) anna.opinions.set(other.id, 'dislike')
  },

  'long-data': fillLongDataScenario,

  /** Everybody whom Anna likes likes her back, and answers. */
  lively: (world: World) => {
    fillDefaultScenario(world)
    world.isLively = true
  },
}

export type ScenarioName = keyof typeof scenarios

export const isScenarioName = (name: string): name is ScenarioName => Object.hasOwn(scenarios, name)
