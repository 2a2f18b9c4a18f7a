import { TotemProgressType, TotemTemperature } from '@/core/enums'
import { createTotemsConfig as sharedTotemsConfig } from '@/resources/catalogues/totems-config'
import { getResourceHostUrl, type HostUrls } from './host-urls'

export { charitySkins, getTotemSkins } from '@/resources/catalogues/skins'

export const getTotemsConfig = (hosts: HostUrls) => sharedTotemsConfig(getResourceHostUrl(hosts))

/**
 * For each need of the totem, such as hunger: the highest value, and the values at which its bar becomes yellow and
 * green.
 */
export const totemNeedsConfig = {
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
