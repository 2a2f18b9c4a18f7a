import { isRecord } from '../utilities/is-record'
import { initialLocalStorage, remove, removeStoredValuesExcept, store, storeAndCache } from './storage'
import type { StorageKeys } from './storage-keys'

type Records<T> = Record<string, T>

/**
 * In characters. The maximum length of a piece, a stored value with several records. A longer record gets its own
 * piece.
 */
const LONGEST_PIECE = 5_000

const lengths = new WeakMap<object, number>()

const lengthOf = ([id, record]: [id: string, record?: object]) => {
  if (!isRecord(record)) return 0
  const length = lengths.get(record) ?? JSON.stringify([id, record]).length
  lengths.set(record, length)
  return length
}

/**
 * Stores records by id, such as the people in a list. A long list is split into several stored values (pieces), so that
 * a change doesn't write all records. The order of the records isn't stored.
 */
export const persistedRecords = <T extends object>(key: StorageKeys, name: string) => {
  const prefix = `${key}/${name}/`
  const pieceOf = new Map<string, number>()
  let open = 0 // the number of the piece to which new records are added
  let last = 0

  /** In characters. The length of each piece that has changed since the launch. */
  const lengthOfPiece = new Map<number, number>()

  /** Returns the records of a piece from `initialLocalStorage`. Callers change the returned object itself. */
  const read = (piece: number) => {
    const place = prefix + piece
    if (!isRecord(initialLocalStorage[place])) initialLocalStorage[place] = {}
    return initialLocalStorage[place] as Records<T>
  }
  const measure = (piece: number) =>
    lengthOfPiece.get(piece) ?? Object.entries(read(piece)).reduce((sum, entry) => sum + lengthOf(entry), 0)

  const put = (piece: number, id: string, record?: T) => {
    const records = read(piece)
    lengthOfPiece.set(piece, measure(piece) + lengthOf([id, record]) - lengthOf([id, records[id]]))
    if (record) records[id] = record
    else delete records[id]
  }
  const storeAll = async (pieces: Iterable<number>) => {
    const answers = Array.from(pieces, (piece) => {
      const records = read(piece)
      return Object.keys(records).length > 0 ? store(prefix + piece, records) : remove(prefix + piece)
    })
    return (await Promise.all(answers)).every(Boolean)
  }

  const hasRoom = (piece: number, id: string, record: T) => {
    const others = measure(piece) - lengthOf([id, read(piece)[id]])
    return others === 0 || others + lengthOf([id, record]) <= LONGEST_PIECE
  }

  /** Adds or replaces records. Resolves with whether all of them are stored. */
  const write = (changed: Records<T>) => {
    const touched = new Set<number>()
    for (const [id, record] of Object.entries(changed)) {
      const before = pieceOf.get(id)
      let piece = before ?? open
      if (!hasRoom(piece, id, record)) {
        if (!hasRoom(open, id, record)) open = ++last
        piece = open
      }
      put(piece, id, record)
      pieceOf.set(id, piece)
      touched.add(piece)
      if (before === undefined || before === piece) continue
      put(before, id)
      touched.add(before)
    }
    return storeAll(touched)
  }

  const takeOverSingleValue = () => {
    const stored = initialLocalStorage[key]
    if (!isRecord(stored) || !isRecord(stored[name])) return
    const { [name]: records, [`${name}Ids`]: _, ...rest } = stored
    const missing = Object.entries(records as Records<T>).filter(([id, record]) => isRecord(record) && !pieceOf.has(id))
    write(Object.fromEntries(missing))
    storeAndCache(key, rest)
  }

  return {
    /** Returns the stored records, without invalid ones. */
    seed: (): Record<string, T> => {
      pieceOf.clear()
      lengthOfPiece.clear()
      const doubled = new Set<number>()
      for (const place of Object.keys(initialLocalStorage)) {
        if (!place.startsWith(prefix)) continue
        const piece = Number(place.slice(prefix.length))
        last = open = Math.max(last, piece)
        for (const [id, record] of Object.entries(read(piece))) {
          if (isRecord(record) && !pieceOf.has(id)) {
            pieceOf.set(id, piece)
          } else {
            put(piece, id) // removes an invalid record, or the second copy of a record after a crash
            doubled.add(piece)
          }
        }
      }
      storeAll(doubled)
      takeOverSingleValue()
      return Object.fromEntries(Array.from(pieceOf, ([id, piece]) => [id, read(piece)[id] as T]))
    },
    write,
    remove: (ids: Iterable<string>) => {
      const touched = new Set<number>()
      for (const id of ids) {
        const piece = pieceOf.get(id)
        if (piece === undefined) continue
        put(piece, id)
        pieceOf.delete(id)
        touched.add(piece)
        open = piece
      }
      return storeAll(touched)
    },
    removeFromPersistence: () => {
      pieceOf.clear()
      lengthOfPiece.clear()
      return removeStoredValuesExcept((place) => !place.startsWith(prefix))
    },
  }
}
