import { expect, it } from 'vitest'
import { dispatcher } from '@/core/framework'
import type { FetchPagesOptions } from '@/models/people/use-cases'
import { createPageFetcher } from './page-fetcher'

/** Creates a list of people that is fetched page by page. `asked` contains the requested pages. */
const aGridOf = (count: number) => {
  const asked: [page: number, withAllAfter: boolean][] = []
  const take = ({ page, fetchLatest, callback }: FetchPagesOptions) => {
    asked.push([page, fetchLatest])
    callback?.(Math.floor(count / 50))
  }
  const type = `people of ${count}`
  const serving = dispatcher.ofType<FetchPagesOptions>(type).subscribe(({ payload }) => take(payload))
  const { begin, onViewableItemsChanged, onEndReached } = createPageFetcher(Object.assign(take, { type }))
  const see = (index: number) => onViewableItemsChanged({ viewableItems: [{ index: 0 }, { index }] })
  return { asked, begin, see, reachEnd: onEndReached, leave: () => serving.unsubscribe() }
}

it('fetches only the first page again when the screen opens again', () => {
  const { asked, begin, see, reachEnd, leave } = aGridOf(130)
  const blur = begin()
  see(12)
  see(57)
  see(12)
  see(57)
  reachEnd()
  reachEnd()
  blur()
  begin()()
  expect(asked).toEqual([
    [0, false],
    [1, false],
    [2, true],
    [0, false],
  ])
  leave()
})

it('doesn’t request pages beyond the end of the list', () => {
  const { asked, begin, see, reachEnd, leave } = aGridOf(49)
  begin()()
  see(48)
  reachEnd()
  see(60)
  expect(asked).toEqual([[0, false]])
  leave()
})
