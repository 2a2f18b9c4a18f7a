import { isRecord } from './is-record'

/**
 * Checks a value from outside, such as a server's response, and returns it with the expected type. Throws if the value
 * is invalid.
 */
export type Parser<T> = (value: unknown) => T

const unusable = (): never => {
  throw new Error('Unusable answer')
}

/** Parses a string. Also accepts numbers, because the server sends some ids as numbers. */
export const parseString: Parser<string> = (value) => {
  if (typeof value === 'string') return value
  return typeof value === 'number' ? String(value) : unusable()
}

/** Parses a string that may not be empty, such as an id. */
export const parseNonEmptyString: Parser<string> = (value) => parseString(value) || unusable()

/**
 * Parses a value of an enum. Also accepts unknown strings, because newer versions of the server may send new values.
 */
export const enumParser = <Word extends string>() => parseString as Parser<Word>

/** Parses a number. Also accepts strings such as "12". */
export const parseNumber: Parser<number> = (value) => {
  const read = typeof value === 'string' && value.trim() !== '' ? Number(value) : value
  return typeof read === 'number' && Number.isFinite(read) ? read : unusable()
}

export const parseBoolean: Parser<boolean> = (value) => (typeof value === 'boolean' ? value : unusable())

/** Accepts any value without a check. */
export const parseAnything: Parser<unknown> = (value) => value

/** Creates a parser that returns `fallback` for a missing or invalid value. */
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

/** Creates a parser that returns undefined for a missing or invalid value. */
export const optional = <T>(read: Parser<T>) => withDefault(undefined, read)

/** Creates a parser for a list. It leaves out invalid entries. */
export const listOf = <T>(read: Parser<T>): Parser<T[]> => {
  const readEntry = optional(read)
  return (value) => {
    if (!Array.isArray(value)) return unusable()
    const entries = value.map(readEntry)
    // If all entries are valid and unchanged, returns the same list. `recordOf` then doesn't have to copy the record
    // around the list.
    return entries.every((entry, index) => entry !== undefined && entry === value[index])
      ? value
      : entries.filter((entry) => entry !== undefined)
  }
}

/** Like `listOf`, but the parser returns an empty list if the list is missing or invalid. */
export const listOrEmpty = <T>(read: Parser<T>): Parser<T[]> => withDefault<T[], T[]>([], listOf(read))

/** Creates a parser for a list. If one entry is invalid, the whole list is invalid. */
export const strictListOf =
  <T>(read: Parser<T>): Parser<T[]> =>
  (value) =>
    Array.isArray(value) ? value.map((entry) => read(entry)) : unusable()

/** Creates a parser for a list that needs at least one valid entry. */
export const nonEmptyListOf =
  <T>(read: Parser<T>): Parser<T[]> =>
  (value) => {
    const entries = listOf(read)(value)
    return entries.length > 0 ? entries : unusable()
  }

/** Creates a parser that tries several parsers, and returns the first valid result. */
export const firstValidOf =
  <T>(...forms: Parser<T>[]): Parser<T> =>
  (value) => {
    for (const form of forms) {
      const read = optional(form)(value)
      if (read !== undefined) return read
    }
    return unusable()
  }

/** Creates a parser for a record whose keys can be any strings, such as ids. It leaves out invalid values. */
export const dictionaryOf =
  <T>(read: Parser<T>): Parser<Record<string, T>> =>
  (value) => {
    if (!isRecord(value)) return unusable()
    const entries = Object.entries(value).map(([key, entry]) => [key, optional(read)(entry)] as const)
    return Object.fromEntries(entries.filter((entry): entry is [string, T] => entry[1] !== undefined))
  }

type Fields<T> = { [Field in keyof T]-?: Parser<T[Field]> }

/** Creates a parser for a record with these fields. Other fields of the record are kept without a check. */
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

/** Creates a parser for a server's response. A missing response counts as an empty record. */
export const responseParser = <T extends object>(fields: Fields<T>): Parser<T> => {
  const read = recordOf(fields)
  return (value) => read(value ?? {})
}

/**
 * Creates a parser for a server's response. It returns undefined for an empty record, and throws if the response is
 * missing.
 */
export const responseOrUndefinedParser = <T extends object>(fields: Fields<T>): Parser<T | undefined> => {
  const read = recordOf(fields)
  return (value) => (isRecord(value) && Object.keys(value).length === 0 ? undefined : read(value))
}

/** Creates a parser for a server's response that has to contain at least one of the fields. */
export const nonEmptyResponseParser = <T extends object>(fields: Fields<T>): Parser<T> => {
  const read = recordOf(fields)
  const names = Object.keys(fields)
  return (value) => (isRecord(value) && names.some((name) => name in value) ? read(value) : unusable())
}
