import type { World } from '../world/world'

/** Each fills an empty world. */
export const scenarios = {
  default: (_world: World) => {},
}

export type ScenarioName = keyof typeof scenarios

export const isScenarioName = (name: string): name is ScenarioName => Object.hasOwn(scenarios, name)
