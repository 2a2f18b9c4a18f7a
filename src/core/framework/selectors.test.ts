import isEqual from 'fast-deep-equal'
import { expect, it } from 'vitest'
import { createSelectors } from './selectors'
import { createState } from './state'

const people = (ids: Record<string, number>) => ({ ids, other: 0 })

it('a selector returns its default if the value is missing', () => {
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

it('a selector runs only once for each state', () => {
  const { subject } = createState(people({ ann: 1 }))
  let times = 0
  const names = ({ ids }: ReturnType<typeof people>) => {
    times += 1
    return Object.keys(ids)
  }
  const selectors = createSelectors(subject, { names }, { isEqual })
  const told: unknown[] = []
  for (let count = 0; count < 10; count += 1) selectors.names$.subscribe((value) => told.push(value))
  const first = selectors.names

  subject.next(people({ ann: 2 }))
  expect(selectors.names).toBe(first)
  expect(new Set(told)).toEqual(new Set([first]))
  expect(times).toBe(2)
})

it('a selector for an id only emits changes of this id', () => {
  const { subject } = createState(people({ ann: 1, ben: 1 }))
  const selectors = createSelectors(
    subject,
    { likesOf: ({ ids }, userId) => ids[userId] },
    { defaults: { likesOf: 0 } },
  )
  const told: unknown[] = []
  expect(selectors.likesOf$('ann')).toBe(selectors.likesOf$('ann'))
  selectors.likesOf$('ann').subscribe((likes) => told.push(likes))

  subject.next(people({ ann: 1, ben: 2 }))
  subject.next(people({ ann: 2, ben: 2 }))
  expect(told).toEqual([1, 2])
  expect([selectors.likesOf('ben'), selectors.likesOf('nobody')]).toEqual([2, 0])
})

it('a selector never emits an old value after a new one', () => {
  const { subject, stream } = createState({ count: 0 })
  const selectors = createSelectors(subject, { count: ({ count }) => count })
  selectors.count$.subscribe((count) => count === 1 && subject.next({ count: 2 }))
  const told: number[] = []
  selectors.count$.subscribe((count) => told.push(count))
  const toldOfState: number[] = []
  stream.subscribe(({ count }) => toldOfState.push(count))
  subject.next({ count: 1 })
  expect(told.at(-1)).toBe(2)
  expect(toldOfState).toEqual([0, 2])
})
