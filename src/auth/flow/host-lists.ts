import { getConfiguredHost } from '@/core/configuration'
import { initialLocalStorage, StorageKeys, storeAndCache } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'
import { configurableServices } from './switch-hosts'

const valuesIn = (entries: unknown) =>
  Array.isArray(entries)
    ? entries.filter(isRecord).flatMap(({ value }) => (typeof value === 'string' ? [value] : []))
    : []

/** Returns the hosts to choose from, as one list per service. By default, a list contains only the configured host. */
export const loadHostLists = () => {
  const stored = initialLocalStorage[StorageKeys.ApiHostsList]
  return configurableServices.map(({ service }, kind) => {
    const values = valuesIn(isRecord(stored) && stored[kind])
    return values.length > 0 ? values : [getConfiguredHost(service)]
  })
}

export const storeHostLists = (lists: string[][]) => {
  const entries = lists.map((values, kind) => [kind, values.map((value) => ({ label: value, value }))])
  storeAndCache(StorageKeys.ApiHostsList, Object.fromEntries(entries))
}
