import { isRecord } from '../utilities/is-record'
import { initialLocalStorage, remember, remove, store, wipe } from './storage'
import type { StorageKeys } from './storage-keys'

type Records<T> = Readonly<Record<string, T>>

/** In letters. A change writes one piece, or two when its record has outgrown the one in which it lay. */
const LONGEST_PIECE = 5_000

const lengths = new WeakMap<object, number>()

const lengthOf = (entry: [id: string, record: object]) => {
  const length = lengths.get(entry[1]) ?? JSON.stringify(entry).length
  lengths.set(entry[1], length)
  return length
}

const without = <T>(records: Records<T>, id: string): Records<T> => {
  const { [id]: _, ...others } = records
  return others
}

/**
 * A model's records by their id, such as the people of a list. They are stored in pieces, so that a change writes a few
 * of them, however many there are. The name is the one that the map has in the model's state: older versions stored it
 * there, as part of one value. What order the records have is for the model to tell from them.
 */
export const persistedRecords = <T extends object>(key: StorageKeys, name: string) => {
  const beneath = `${key}/${name}/`
  const pieceOf = new Map<string, number>()
  let open = 0 // takes what is new, until it is full
  let last = 0

  /** They live in the snapshot, where a sign-out reaches them, too. */
  const read = (piece: number) => {
    const records = initialLocalStorage[beneath + piece]
    return (isRecord(records) ? records : {}) as Records<T>
  }
  const put = (piece: number, records: Records<T>) => {
    initialLocalStorage[beneath + piece] = records
  }
  const storeAll = async (pieces: Iterable<number>) => {
    const answers = Array.from(pieces, (piece) => {
      const records = read(piece)
      return Object.keys(records).length > 0 ? store(beneath + piece, records) : remove(beneath + piece)
    })
    return (await Promise.all(answers)).every(Boolean)
  }

  const hasRoom = (piece: number, id: string, record: T) => {
    const others = Object.entries(without(read(piece), id))
    const length = others.reduce((sum, entry) => sum + lengthOf(entry), lengthOf([id, record]))
    return others.length === 0 || length <= LONGEST_PIECE
  }

  /** Adds these records, or puts them in the place of those held. Tells whether all of them are stored. */
  const write = (changed: Records<T>) => {
    const touched = new Set<number>()
    for (const [id, record] of Object.entries(changed)) {
      const before = pieceOf.get(id)
      let piece = before ?? open
      if (!hasRoom(piece, id, record)) {
        if (!hasRoom(open, id, record)) open = ++last
        piece = open
      }
      put(piece, { ...read(piece), [id]: record })
      pieceOf.set(id, piece)
      touched.add(piece)
      if (before === undefined || before === piece) continue
      put(before, without(read(before), id))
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
    remember(key, rest)
  }

  return {
    /** What was stored, as far as it is readable. */
    seed: (): Record<string, T> => {
      pieceOf.clear()
      const doubled = new Set<number>()
      for (const place of Object.keys(initialLocalStorage)) {
        if (!place.startsWith(beneath)) continue
        const piece = Number(place.slice(beneath.length))
        last = open = Math.max(last, piece)
        for (const [id, record] of Object.entries(read(piece))) {
          if (isRecord(record) && !pieceOf.has(id)) {
            pieceOf.set(id, piece)
          } else {
            put(piece, without(read(piece), id)) // the application ended while the record was moving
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
        put(piece, without(read(piece), id))
        pieceOf.delete(id)
        touched.add(piece)
        open = piece
      }
      return storeAll(touched)
    },
    removeFromPersistence: () => {
      pieceOf.clear()
      return wipe((place) => !place.startsWith(beneath))
    },
  }
}
