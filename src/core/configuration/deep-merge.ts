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
 * Lays a patch over a tree: records by key, lists by index, everything else as a whole. Nothing is ever removed.
 * Neither is changed itself, so that whoever holds a part of the old tree can tell that it is another one now.
 */
export const deepMerge = (tree: Tree, patch: Tree): Tree => {
  const patched = Object.entries(patch).map(([key, value]) => [key, merged(tree[key], value)])
  return { ...tree, ...Object.fromEntries(patched) }
}
