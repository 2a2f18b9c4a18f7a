import { repeatUntilDone } from '@/core/retries'
import { type FetchPagesOptions, PEOPLE_PAGE_SIZE } from '@/models/people/use-cases'

export type FetchPageAction = { (payload: FetchPagesOptions): void; type: string }

interface Seen {
  viewableItems: { index?: number | null }[]
}

/** Fetches the pages of a grid as the user scrolls. Scrolling back doesn't fetch a page again. */
export const createPageFetcher = (fetchAction: FetchPageAction) => {
  const asked = new Set([0])
  let maxPage = 0
  let currentPage = 0
  let isEndAsked = false

  const fetchPage = (page: number, fetchLatest: boolean) => {
    asked.add(page)
    fetchAction({ page, maxPage, fetchLatest })
  }

  return {
    /** Fetches the first page, with retries. Returns a function that stops the retries. */
    begin: () => {
      const callback = (lastPage: number) => {
        maxPage = lastPage
      }
      const reading = repeatUntilDone(fetchAction, { page: 0, maxPage, fetchLatest: false, callback }).subscribe()
      return () => reading.unsubscribe()
    },
    onViewableItemsChanged: ({ viewableItems }: Seen) => {
      const page = Math.floor((viewableItems.at(-1)?.index ?? 0) / PEOPLE_PAGE_SIZE)
      if (page === currentPage) return
      currentPage = page
      if (!asked.has(page) && page <= maxPage) fetchPage(page, false)
    },
    /** Call this when the user reaches the end of the list. Fetches all remaining pages, one after another. */
    onEndReached: () => {
      if (isEndAsked || currentPage >= maxPage) return
      isEndAsked = true
      currentPage += 1
      fetchPage(currentPage, true)
    },
  }
}
