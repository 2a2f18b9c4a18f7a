/** Ids by time. One more costs the same however many there are, and the list for screens is made when one asks. */
export const createTimeSortedIds = () => {
  // The oldest first, so that a new one is pushed. Two lists, because a search reads only the times.
  const ids: string[] = []
  const times: number[] = []
  let newestFirst: readonly string[] | undefined

  /** Behind all of the same time. */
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
    /** Takes an id from the one time to the other. Without a time it isn't there. */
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
