import { deepMerge } from './deep-merge'

const PREFIX = 'tovra__'

/**
 * Splits the name of a remote setting into its path. For "tovra__logger__min_log_level", the path is "logger" and
 * "min-log-level".
 */
const pathOf = (key: string) =>
  key.replace(PREFIX, '').split('__').filter(Boolean).join('.').replaceAll('_', '-').split('.')

const patchOf = (key: string, value: unknown) => {
  const [first = '', ...rest] = pathOf(key)
  return { [first]: rest.reduceRight((inner, step) => ({ [step]: inner }), value) }
}

/**
 * Converts the server's list of settings into one nested record for `config.update`. Leaves out values with invalid
 * JSON.
 */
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
