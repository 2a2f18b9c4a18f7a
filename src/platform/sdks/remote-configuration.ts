const TIMEOUT = 15_000

const read = async (address: string): Promise<object> => {
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), TIMEOUT)
  try {
    const response = await fetch(address, { signal: abort.signal })
    if (!response.ok) throw new Error(`Remote settings answered ${response.status}`)
    const settings: unknown = await response.json()
    if (typeof settings !== 'object' || settings === null) throw new Error('Remote settings are no record')
    return settings
  } finally {
    clearTimeout(timer)
  }
}

/**
 * Fetches settings that can change without a new version of the application. The methods have the same names as those
 * of a hosted service, so that its SDK can replace this file later.
 */
export const createRemoteConfiguration = (address: () => string) => {
  let isAlwaysFresh = false
  let fetchedAt = Number.NEGATIVE_INFINITY
  let fetchedFrom = ''
  let fetched: object = {}
  let active: object = {}

  return {
    /** With 0, each `fetch` sends a request, even if the settings are new enough. Other values switch this off. */
    setMinimumFetchInterval: (milliseconds: number) => {
      isAlwaysFresh = milliseconds === 0
    },
    fetch: async (acceptedAgeInSeconds: number) => {
      const source = address()
      const isYoung = source === fetchedFrom && Date.now() - fetchedAt < acceptedAgeInSeconds * 1000
      if (isYoung && !isAlwaysFresh) return
      const settings = await read(source)
      if (source !== address()) throw new Error('Remote settings of a host that is no longer in use')
      fetched = settings
      fetchedAt = Date.now()
      fetchedFrom = source
    },
    activate: () => {
      active = fetched
    },
    getAll: (): [key: string, text: string][] => Object.entries(active).map(([key, value]) => [key, String(value)]),
  }
}
