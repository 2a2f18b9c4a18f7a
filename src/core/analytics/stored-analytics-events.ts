import { load, StorageKeys, store } from '../storage'
import { isRecord } from '../utilities/is-record'
import { AnnalsEvents } from './annals-events'

export interface TrackedEvent {
  event: AnnalsEvents
  payload: object
}

/** The maximum number of stored events. If there are more, the oldest are dropped. */
const MOST = 1000

const names: ReadonlySet<unknown> = new Set(Object.values(AnnalsEvents))

const isTrackedEvent = (value: unknown): value is TrackedEvent =>
  isRecord(value) && names.has(value.event) && isRecord(value.payload)

const read = async () => {
  const stored = await load(StorageKeys.Annals)
  return Array.isArray(stored) ? stored.filter(isTrackedEvent) : []
}

/**
 * Stores analytics events until a user signs in. Wait for each call before the next one, because parallel calls could
 * overwrite each other's changes.
 */
export const storedAnalyticsEvents = {
  add: async (event: TrackedEvent) => {
    const events = [...(await read()), event]
    store(StorageKeys.Annals, events.slice(-MOST))
  },
  takeAll: async () => {
    const events = await read()
    store(StorageKeys.Annals, null)
    return events
  },
}
