import { needBars } from '@/resources/catalogues/need-bars'
import { totemsConfig as sharedTotemsConfig } from '@/resources/catalogues/totems-config'
import { type Hosts, resourceHost } from './hosts'

export { charitySkinEndings, skinsOf } from '@/resources/catalogues/skins'

export const totemsConfig = (hosts: Hosts) => sharedTotemsConfig(resourceHost(hosts))

export const totemStates = { states: Object.values(needBars) }
