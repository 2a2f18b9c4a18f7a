import type * as native from './advertising'
import { record } from './browser/recorded-calls'

export type { AdvertisingEvent, AdvertisingParameters } from './advertising'

export const advertising: typeof native.advertising = {
  start: async (clientIds) => {
    record('advertising', 'start', clientIds)
    return true
  },
  track: (...values) => record('advertising', 'track', ...values),
}
