import { expect, it, vi } from 'vitest'
import { clearBufferedStreams, createBufferedStream } from './buffered-stream'

it('news for the user is kept until there is a subscriber', () => {
  const news$ = createBufferedStream<string>()
  const [first, second] = [vi.fn(), vi.fn()]
  news$.next('of somebody who has left')
  clearBufferedStreams()
  news$.next('early')

  const hearing = news$.subscribe(first)
  news$.subscribe(second).unsubscribe()
  news$.next('now')
  hearing.unsubscribe()
  news$.next('in between') // no subscriber exists at this moment
  news$.subscribe(second)

  expect(first.mock.calls).toEqual([['early'], ['now']])
  expect(second.mock.calls).toEqual([['in between']])
})
