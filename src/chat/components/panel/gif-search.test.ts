import { Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { GifPage } from '@/api/rest/records'
import { createGifSearch } from './gif-search'

const images = { fixed_height_small: undefined, downsized: undefined }
const aPage = (ids: string[], total: number): GifPage => ({
  data: ids.map((id) => ({ id, title: id, images })),
  pagination: { total_count: total },
})

let asked: { wish: string; answer$: Subject<GifPage> }[]
let search: ReturnType<typeof createGifSearch>
const ask = (wish: string) => {
  const answer$ = new Subject<GifPage>()
  asked.push({ wish, answer$ })
  return answer$
}
const answer = (place: number, page: GifPage) => asked[place]?.answer$.next(page)
const shown = () => search.gifs$.value?.map(({ id }) => id)

beforeEach(() => {
  vi.useFakeTimers()
  asked = []
  search = createGifSearch({
    trending: { get$: (offset) => ask(`trending ${offset}`) },
    search: { get$: (text, offset) => ask(`${text} ${offset}`) },
  })
})
afterEach(() => {
  search.stop()
  vi.useRealTimers()
})

it('fetches all pages of GIFs, one after another', () => {
  search.find()
  answer(0, aPage(['a', 'b'], 5))
  search.loadMore()
  search.loadMore()
  answer(1, aPage(['b', 'c'], 5))
  expect(shown()).toEqual(['a', 'b', 'c'])

  search.loadMore()
  answer(2, aPage(['d'], 5))
  search.loadMore()
  expect(asked.map(({ wish }) => wish)).toEqual(['trending 0', 'trending 2', 'trending 4'])
})

it('ignores the late response to a previous GIF search', () => {
  search.find()
  answer(0, aPage(['a'], 9))
  search.loadMore()
  for (const text of ['c', 'cat']) search.find(text)
  answer(3, aPage(['cat'], 9))
  answer(2, aPage(['car'], 9))
  answer(1, aPage(['b'], 9))
  expect(shown()).toEqual(['cat'])

  search.loadMore()
  expect(asked.at(-1)?.wish).toBe('cat 1')
})

it('shows popular GIFs when the user clears a search without results', () => {
  search.find()
  answer(0, aPage(['a'], 1))
  search.find('cat')
  answer(1, aPage(['cat'], 1))
  search.clear()
  expect(shown()).toEqual(['cat'])

  search.find('catx')
  search.clear()
  answer(2, aPage([], 0))
  expect(asked.at(-1)?.wish).toBe('trending 0')
})

it('keeps the current GIFs while a failed request is retried', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  search.find()
  answer(0, aPage(['a'], 1))
  search.find('cat')
  answer(1, {} as GifPage)
  expect(shown()).toEqual(['a'])
  expect(warn).toHaveBeenCalledOnce()

  vi.advanceTimersByTime(2000)
  answer(1, aPage(['cat'], 1))
  expect(shown()).toEqual(['cat'])
})
