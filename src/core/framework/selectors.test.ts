import { expect, it } from 'vitest'
import { createSelectors } from './selectors'
import { createState } from './state'

it('reads the value of now, and tells only of changes; what is unknown has a default for readers alone', () => {
  const { subject } = createState<{ tags?: string[]; other: number }>({ other: 1 })
  const selectors = createSelectors(subject, { tags: ({ tags }) => tags }, { defaults: { tags: [] as string[] } })
  const told: unknown[] = []
  selectors.tags$.subscribe((tags) => told.push(tags))

  expect(selectors.tags).toEqual([])
  subject.next({ other: 2 })
  subject.next({ other: 2, tags: ['boost'] })

  expect(selectors.tags).toEqual(['boost'])
  expect(told).toEqual([undefined, ['boost']])
})
