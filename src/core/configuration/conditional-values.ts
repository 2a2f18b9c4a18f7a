import { isRecord } from '../utilities/is-record'

/** The user's tags and the platform. Conditional values in the configuration depend on them. */
interface Circumstances {
  tags: readonly string[]
  experimentTags: readonly string[]
  platform: string
}

/**
 * Returns the names in a condition. For the condition "tags(a,b)" and the prefix "tags(", the names are "a" and "b".
 */
export const getValuesFromCondition = (condition: string, prefix: string) =>
  condition.replace(prefix, '').replace(')', '').split(',').filter(Boolean)

type Rule = (names: string[], circumstances: Circumstances) => boolean

const rules: Record<string, Rule> = {
  'experiments(': (names, { experimentTags }) => names.every((name) => experimentTags.includes(name)),
  'without-experiments(': (names, { experimentTags }) => !names.some((name) => experimentTags.includes(name)),
  'tags(': (names, { tags }) => names.every((name) => tags.includes(name)),
  'without-tags(': (names, { tags }) => !names.some((name) => tags.includes(name)),
  'platform(': (names, { platform }) => names.includes(platform),
}

const holds = (condition: string, circumstances: Circumstances) =>
  Object.entries(rules).some(
    ([prefix, rule]) => condition.startsWith(prefix) && rule(getValuesFromCondition(condition, prefix), circumstances),
  )

/** Whether all conditions of a key are met. The key "@tags(a)@platform(ios)" has two conditions. */
const applies = (key: string, circumstances: Circumstances) =>
  key
    .replace(/\s/g, '')
    .split('@')
    .filter(Boolean)
    .every((condition) => holds(condition, circumstances))

const choose = (alternatives: Record<string, unknown>, circumstances: Circumstances) => {
  const key = Object.keys(alternatives).find((key) => key !== '@default' && applies(key, circumstances))
  return alternatives[key ?? '@default']
}

/**
 * Replaces the conditional values in a record by their results. A conditional value is a record with conditions as
 * keys, such as "@platform(ios)". If no condition is met, the value of "@default" is used.
 */
export const processConfig = (value: unknown, circumstances: Circumstances): unknown => {
  if (!isRecord(value)) return value
  const entries = Object.entries(value)
  if (entries.every(([key]) => key.startsWith('@'))) return choose(value, circumstances)
  return Object.fromEntries(entries.map(([key, inner]) => [key, processConfig(inner, circumstances)]))
}
