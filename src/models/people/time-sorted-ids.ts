/** Creates a list of ids that are sorted by time. Adding an id is fast, even in a long list. */
export const createTimeSortedIds = () => {
  // The oldest id comes first, because new ids are usually added at the end.
  const ids: string[] = []
  const times: number[] = []
  let newestFirst: readonly string[] | undefined

  /** Returns the position after all ids with the same or an earlier time. */
  const placeOf = (time: number) => {
    let [from, to] = [0, times.length]
    while (from < to) {
      const middle = Math.floor((from + to) / 2)
      if ((times[middle] ?? 0) > time) to = middle
      else from = middle + 1
    }
    return from
  }

  return {
    get newestFirst() {
      newestFirst ??= ids.toReversed()
      return newestFirst
    },
    /** Moves an id to its new time. For a new id, `from` is undefined. For a removed id, `to` is undefined. */
    move: (id: string, from?: number, to?: number) => {
      const left = from === undefined ? -1 : ids.lastIndexOf(id, placeOf(from))
      if (left >= 0) {
        ids.splice(left, 1)
        times.splice(left, 1)
      }
      const entered = to === undefined ? -1 : placeOf(to)
      if (to !== undefined) {
        ids.splice(entered, 0, id)
        times.splice(entered, 0, to)
      }
      if (left !== entered) newestFirst = undefined
    },
    clear: () => {
      ids.length = 0
      times.length = 0
      newestFirst = undefined
    },
  }
}
