import type * as native from './attribution'
import { record } from './browser/recorded-calls'

const note =
  (call: string) =>
  async (...values: unknown[]) =>
    record('attribution', call, ...values)

export const attribution: typeof native.attribution = {
  start: note('start'),
  setCustomerUserId: note('setCustomerUserId'),
  logEvent: note('logEvent'),
}
