import type * as native from './attribution'
import { recordNativeCall } from './browser/recorded-calls'

const note =
  (call: string) =>
  async (...values: unknown[]) =>
    recordNativeCall('attribution', call, ...values)

export const attributionSdk: typeof native.attributionSdk = {
  start: note('start'),
  setCustomerUserId: note('setCustomerUserId'),
  logEvent: note('logEvent'),
}
