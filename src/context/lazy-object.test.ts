import { expect, it, vi } from 'vitest'
import { createLazyObject } from './lazy-object'

interface Models {
  contacts: string
  matches: string
  likes?: string
}

it('creates each model once, when it is first used', () => {
  const made: string[] = []
  const registry: Models = createLazyObject<Models>({
    contacts: () => `contacts with ${registry.matches}`,
    matches: () => {
      made.push('matches')
      return 'matches'
    },
  })
  expect(made).toEqual([])

  expect(registry.contacts).toBe('contacts with matches')
  expect(registry.matches).toBe('matches')
  expect(registry.likes).toBeUndefined()
  expect(made).toEqual(['matches'])
})

it('tries to create a model again after an error', () => {
  const make = vi
    .fn(() => 'quiz')
    .mockImplementationOnce(() => {
      throw new Error('not yet')
    })
  const registry = createLazyObject({ quiz: make })

  expect(() => registry.quiz).toThrow('not yet')
  expect(registry.quiz).toBe('quiz')
})
