import { TotemProgressType, TotemTemperature } from '@/core/enums'
import { createTotemsConfig as sharedTotemsConfig } from '@/resources/catalogues/totems-config'
import { getResourceHostUrl, type HostUrls } from './host-urls'

export { charitySkins, getTotemSkins } from '@/resources/catalogues/skins'

export const getTotemsConfig = (hosts: HostUrls) => sharedTotemsConfig(getResourceHostUrl(hosts))

/** Where each need of a totem is fulfilled, and from where on it feels better. */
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
