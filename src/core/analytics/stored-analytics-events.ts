import { load, StorageKeys, store } from '../storage'
import { isRecord } from '../utilities/is-record'
import { AnnalsEvents } from './annals-events'

export interface TrackedEvent {
  event: AnnalsEvents
  payload: object
}

const MOST = 1000

const names: ReadonlySet<unknown> = new Set(Object.values(AnnalsEvents))

const isTrackedEvent = (value: unknown): value is TrackedEvent =>
  isRecord(value) && names.has(value.event) && isRecord(value.payload)

const read = async () => {
  const stored = await load(StorageKeys.Annals)
  return Array.isArray(stored) ? stored.filter(isTrackedEvent) : []
}

/** Events that wait in the store until somebody signs in, the oldest first. To be called one after the other. */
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
