import type * as native from './advertising'
import { recordNativeCall } from './browser/recorded-calls'

export type { AdvertisingEvent, AdvertisingParameters } from './advertising'

export const advertisingSdk: typeof native.advertisingSdk = {
  start: async (clientIds) => {
    recordNativeCall('advertising', 'start', clientIds)
    return true
  },
  track: (...values) => recordNativeCall('advertising', 'track', ...values),
}
