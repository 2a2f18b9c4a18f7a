import { isRecord } from '../utilities/is-record'

type Tree = Record<string, unknown>

const merged = (place: unknown, patch: unknown): unknown => {
  if (Array.isArray(patch)) {
    const held: unknown[] = Array.isArray(place) ? place : []
    return [...patch.map((value, index) => merged(held[index], value)), ...held.slice(patch.length)]
  }
  return isRecord(patch) ? deepMerge(isRecord(place) ? place : {}, patch) : patch
}

/**
 * Returns a copy of `tree` with the changes of `patch`. Records are merged by key, and lists by index. Other values are
 * replaced.
 */
export const deepMerge = (tree: Tree, patch: Tree): Tree => {
  const patched = Object.entries(patch).map(([key, value]) => [key, merged(tree[key], value)])
  return { ...tree, ...Object.fromEntries(patched) }
}
