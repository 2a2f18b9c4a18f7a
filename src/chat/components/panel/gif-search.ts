import { BehaviorSubject, map, retryWhen, Subject, switchMap, tap } from 'rxjs'
import { api } from '@/api/rest'
import type { GifPage } from '@/api/rest/records'
import { errorForLog } from '@/core/errors'
import { retryUntilSuccess } from '@/core/retries'

export type Gif = GifPage['data'][number]

const checked = ({ data, pagination }: GifPage) => {
  if (!Array.isArray(data)) throw new Error('The answer holds no pictures')
  return { gifs: data, total: pagination?.total_count ?? 0 }
}

interface Service {
  trending: Pick<typeof api.gifs.trending, 'get$'>
  search: Pick<typeof api.gifs.search, 'get$'>
}

/** Two pages may contain the same GIF, because the list can change between the requests. */
const withoutRepeats = (gifs: readonly Gif[]) => [...new Map(gifs.map((gif) => [gif.id, gif])).values()]

/** Fetches GIFs, page by page. Only the response to the newest request is used. */
export const createGifSearch = ({ trending, search }: Service = api.gifs) => {
  /** The GIFs that were found. Undefined until the first page is fetched. */
  const gifs$ = new BehaviorSubject<readonly Gif[] | undefined>(undefined)
  const wishes = new Subject<{ text: string; offset: number }>()
  let shown = { text: '', offset: 0, total: 0 }
  let isLoading = false
  let isCleared = false

  const find = (text = '') => {
    isCleared = false
    wishes.next({ text, offset: 0 })
  }
  const endEmptySearch = () => {
    if (isCleared && !isLoading && shown.text && shown.offset === 0) find()
  }

  const running = wishes
    .pipe(
      switchMap(({ text, offset }) => {
        isLoading = true
        return (text ? search.get$(text, offset) : trending.get$(offset)).pipe(
          map(checked),
          tap({ error: (error) => console.warn('[Animated pictures]', errorForLog(error)) }),
          retryWhen(retryUntilSuccess),
          map((page) => ({ text, offset, ...page })),
        )
      }),
    )
    .subscribe(({ gifs, ...page }) => {
      isLoading = false
      shown = { ...page, offset: page.offset + gifs.length }
      gifs$.next(withoutRepeats(page.offset === 0 ? gifs : [...(gifs$.value ?? []), ...gifs]))
      endEmptySearch()
    })

  return {
    gifs$,
    /** Starts a search. Without a text, it finds the GIFs that are popular at the moment. */
    find,
    /** Call this when the user empties the search field. If the search had no results, popular GIFs appear. */
    clear: () => {
      isCleared = true
      endEmptySearch()
    },
    loadMore: () => {
      if (!isLoading && shown.offset < shown.total) wishes.next({ text: shown.text, offset: shown.offset })
    },
    stop: () => running.unsubscribe(),
  }
}
