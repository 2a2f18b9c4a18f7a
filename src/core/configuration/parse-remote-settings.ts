import { deepMerge } from './deep-merge'

const PREFIX = 'tovra__'

/** "tovra__logger__min_log_level" names the setting `logger.min-log-level`. */
const pathOf = (key: string) =>
  key.replace(PREFIX, '').split('__').filter(Boolean).join('.').replaceAll('_', '-').split('.')

const patchOf = (key: string, value: unknown) => {
  const [first = '', ...rest] = pathOf(key)
  return { [first]: rest.reduceRight((inner, step) => ({ [step]: inner }), value) }
}

/** One patch for the configuration out of the server's flat settings. Settings that are no JSON are left out. */
export const parseRemoteSettings = (settings: [key: string, text: string][]) => {
  let patch = {}
  for (const [key, text] of settings) {
    if (!key.startsWith(PREFIX)) continue
    try {
      patch = deepMerge(patch, patchOf(key, JSON.parse(text)))
    } catch {
      console.warn(`Firebase value for key '${key}' has invalid format`)
    }
  }
  return patch
}
