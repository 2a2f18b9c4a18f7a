import { TotemProgressType, TotemTemperature } from '@/core/enums'
import { totemsConfig as sharedTotemsConfig } from '@/resources/catalogues/totems-config'
import { type Hosts, resourceHost } from './hosts'

export { charitySkinEndings, skinsOf } from '@/resources/catalogues/skins'

export const totemsConfig = (hosts: Hosts) => sharedTotemsConfig(resourceHost(hosts))

/** Where each need of a totem is fulfilled, and from where on it feels better. */
export const totemStates = {
  states: Object.values(TotemProgressType).map((type) => ({
    type,
    max: 100,
    temperature: [
      { name: TotemTemperature.Red, minValue: 0 },
      { name: TotemTemperature.Yellow, minValue: 30 },
      { name: TotemTemperature.Green, minValue: 60 },
    ],
  })),
}
