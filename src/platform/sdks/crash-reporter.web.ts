import { recordNativeCall } from './browser/recorded-calls'
import type * as native from './crash-reporter'

const note =
  (call: string) =>
  (...values: unknown[]) =>
    recordNativeCall('crash-reporter', call, ...values)

export const crashReporter: typeof native.crashReporter = {
  start: note('start'),
  setExtra: note('setExtra'),
  setUser: note('setUser'),
  log: note('log'),
  recordError: note('recordError'),
}
