import { config } from '@/core/configuration'
import { totemsConfig } from '@/resources/catalogues/totems-config'

type TotemConfig = ReturnType<typeof totemsConfig>['totems'][number]

let builtIn: TotemConfig[] | undefined

/** The catalogue's record of a totem; an empty one when it has none of this id. */
export const useTotem = (totemId = ''): Partial<TotemConfig> => {
  builtIn ??= totemsConfig(config.config.endpoints['resource-host']).totems
  return builtIn.find(({ id }) => id === totemId) ?? {}
}
