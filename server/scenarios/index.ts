import { feedOf } from '../world/relations'
import type { World } from '../world/world'
import { addAnna, addNewcomer, addSupport } from './accounts'
import { fillDefault } from './default'
import { fillLongData } from './long-data'
import { addPeople } from './people'

/** Each fills an empty world. */
export const scenarios = {
  default: fillDefault,

  /** Somebody who has just signed up, among people to meet. */
  newcomer: (world: World) => {
    addNewcomer(world)
    addSupport(world)
    addPeople(world)
  },

  /** Anna has no matches, likes or chats; there are people to swipe. */
  'fresh-start': (world: World) => {
    addAnna(world)
    addSupport(world)
    addPeople(world)
  },

  /** Anna has swiped everybody. */
  'empty-feed': (world: World) => {
    const anna = addAnna(world)
    addSupport(world)
    addPeople(world)
    for (const other of feedOf(world, anna)) anna.opinions.set(other.id, 'dislike')
  },

  'long-data': fillLongData,

  /** Everybody whom Anna likes likes her back, and answers. */
  lively: (world: World) => {
    fillDefault(world)
    world.isLively = true
  },
}

export type ScenarioName = keyof typeof scenarios

export const isScenarioName = (name: string): name is ScenarioName => Object.hasOwn(scenarios, name)
