import { isRecord } from './is-record'

/**
 * Makes of what came from outside what the application counts on, and throws where that can't be done. So an odd field
 * costs only itself, or the record that is worth nothing without it.
 */
export type Parser<T> = (value: unknown) => T

const unusable = (): never => {
  throw new Error('Unusable answer')
}

/** Ids come as numbers, too. */
export const parseString: Parser<string> = (value) => {
  if (typeof value === 'string') return value
  return typeof value === 'number' ? String(value) : unusable()
}

/** What something is known by. */
export const parseNonEmptyString: Parser<string> = (value) => parseString(value) || unusable()

/** One of a few words. Later versions of the back end may know more of them. */
export const enumParser = <Word extends string>() => parseString as Parser<Word>

/** Some servers write numbers as texts. */
export const parseNumber: Parser<number> = (value) => {
  const read = typeof value === 'string' && value.trim() !== '' ? Number(value) : value
  return typeof read === 'number' && Number.isFinite(read) ? read : unusable()
}

export const parseBoolean: Parser<boolean> = (value) => (typeof value === 'boolean' ? value : unusable())

/** What is told apart later, or by nobody. */
export const parseAnything: Parser<unknown> = (value) => value

/** `fallback` stands for what is missing or odd. */
export const withDefault =
  <Fallback, T>(fallback: Fallback, read: Parser<T>): Parser<T | Fallback> =>
  (value) => {
    if (value === undefined || value === null) return fallback
    try {
      return read(value)
    } catch {
      return fallback
    }
  }

/** Left out where it is missing or odd. */
export const optional = <T>(read: Parser<T>) => withDefault(undefined, read)

/** The entries that can be used. */
export const listOf = <T>(read: Parser<T>): Parser<T[]> => {
  const readEntry = optional(read)
  return (value) => {
    if (!Array.isArray(value)) return unusable()
    const entries = value.map(readEntry)
    // Most lists are whole, and the same list needn't be copied with all that is around it.
    return entries.every((entry, index) => entry !== undefined && entry === value[index])
      ? value
      : entries.filter((entry) => entry !== undefined)
  }
}

/** The same, and none where there is no list. */
export const listOrEmpty = <T>(read: Parser<T>): Parser<T[]> => withDefault<T[], T[]>([], listOf(read))

/** For lists that say something wrong when an entry is missing. */
export const strictListOf =
  <T>(read: Parser<T>): Parser<T[]> =>
  (value) =>
    Array.isArray(value) ? value.map((entry) => read(entry)) : unusable()

/** For lists of which the first entry counts. */
export const nonEmptyListOf =
  <T>(read: Parser<T>): Parser<T[]> =>
  (value) => {
    const entries = listOf(read)(value)
    return entries.length > 0 ? entries : unusable()
  }

/** The first form that it has. */
export const firstValidOf =
  <T>(...forms: Parser<T>[]): Parser<T> =>
  (value) => {
    for (const form of forms) {
      const read = optional(form)(value)
      if (read !== undefined) return read
    }
    return unusable()
  }

/** Values by a key that the back end chooses. */
export const dictionaryOf =
  <T>(read: Parser<T>): Parser<Record<string, T>> =>
  (value) => {
    if (!isRecord(value)) return unusable()
    const entries = Object.entries(value).map(([key, entry]) => [key, optional(read)(entry)] as const)
    return Object.fromEntries(entries.filter((entry): entry is [string, T] => entry[1] !== undefined))
  }

type Fields<T> = { [Field in keyof T]-?: Parser<T[Field]> }

/** All that it brings besides stays, because some records go back as a whole. One without a fault is given as it is. */
export const recordOf = <T extends object>(fields: Fields<T>): Parser<T> => {
  const readers = Object.entries<Parser<unknown>>(fields)
  return (value) => {
    if (!isRecord(value)) return unusable()
    let record = value
    for (const [field, read] of readers) {
      const part = read(value[field])
      if (part === value[field]) continue
      if (record === value) record = { ...value }
      if (part === undefined) delete record[field]
      else record[field] = part
    }
    return record as T
  }
}

/** A whole answer. Servers may send an empty one. */
export const responseParser = <T extends object>(fields: Fields<T>): Parser<T> => {
  const read = recordOf(fields)
  return (value) => read(value ?? {})
}

/** An answer that is an empty record where there is nothing to tell. Anything less than either is no answer. */
export const responseOrUndefinedParser = <T extends object>(fields: Fields<T>): Parser<T | undefined> => {
  const read = recordOf(fields)
  return (value) => (isRecord(value) && Object.keys(value).length === 0 ? undefined : read(value))
}

/** An answer of which any part may be missing. One without all of them tells of nothing, and is none. */
export const nonEmptyResponseParser = <T extends object>(fields: Fields<T>): Parser<T> => {
  const read = recordOf(fields)
  const names = Object.keys(fields)
  return (value) => (isRecord(value) && names.some((name) => name in value) ? read(value) : unusable())
}
