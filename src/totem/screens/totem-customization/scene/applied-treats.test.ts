import { describe, expect, it, vi } from 'vitest'
import { type AppliedTreat, updateAppliedTreats } from './applied-treats'

vi.mock('@/resources/theme/metrics', () => ({
  deviceWidth: 390,
  hasNotch: false,
  scaleSize: (size: number) => size,
  scaleSizeByHeight: (size: number) => size,
}))

const NOW = Date.parse('2026-05-17T09:30:00Z')
vi.useFakeTimers({ now: NOW })

const consumablesConfig = Object.fromEntries(
  ['noodles', 'crayons', 'your-super-clone'].map((id) => [id, { name: id, image: `${id}.png` }]),
)
const skins = ['basic', 'solar', 'proud'].map((id) => ({ id, image: `${id}.webp` }))

/**
 * Calls `updateAppliedTreats` for each list of eaten treats, and returns all results. `minutes` is the time until a
 * treat's effect ends.
 */
const scenes = (...lists: [id: string, minutes: number][][]) => {
  const shown: AppliedTreat[][] = []
  for (const list of lists) {
    const activities = list.map(([id, minutes]) => ({ id, expiration: new Date(NOW + minutes * 60_000).toISOString() }))
    shown.push(updateAppliedTreats(shown.at(-1) ?? [], { activities, consumablesConfig, availableSkins: skins }))
  }
  return shown
}
const ids = (treats: AppliedTreat[] = []) => treats.map(({ id }) => id)

describe('the treats in the scene', () => {
  it.each<[string, [string, number][], string[]]>([
    [
      'as many as the totem has eaten, even if two expire together',
      [
        ['noodles', 5],
        ['noodles', 5],
      ],
      ['noodles', 'noodles'],
    ],
    [
      'three of a kind at most',
      [
        ['noodles', 1],
        ['noodles', 2],
        ['noodles', 3],
        ['noodles', 4],
      ],
      Array(3).fill('noodles'),
    ],
    [
      'neither expired nor unknown',
      [
        ['noodles', 0],
        ['crayons', 5],
        ['moonshine', 5],
      ],
      ['crayons'],
    ],
  ])('are %s', (_, portions, expected) => {
    expect(ids(scenes(portions)[0])).toEqual(expected)
  })

  it('keep their positions when an older treat disappears', () => {
    const [before = [], after = [], later] = scenes(
      [
        ['noodles', 5],
        ['noodles', 6],
      ],
      [
        ['noodles', 6],
        ['crayons', 9],
      ],
      [
        ['noodles', 6],
        ['crayons', 9],
        ['noodles', 7],
        ['noodles', 8],
        ['noodles', 9],
      ],
    )
    expect(after[0]).toBe(before[1])
    expect(ids(later)).toEqual(['noodles', 'crayons', 'noodles', 'noodles'])
  })

  it('appear alternately on the left and right', () => {
    const [treats = []] = scenes([
      ['noodles', 5],
      ['crayons', 5],
      ['crayons', 5],
      ['noodles', 5],
    ])
    expect(treats.map(({ cell }) => cell)).toEqual([0, 1, 0, 1])
  })

  it('can add copies of the totem with different skins', () => {
    vi.spyOn(Math, 'random').mockReturnValue(0.9)
    const [[treat] = []] = scenes([['your-super-clone', 5]])
    const clones = treat?.skinClones ?? []
    expect(new Set(clones.map(({ image }) => image)).size).toBe(3)
    expect(new Set(clones.map(({ left, bottom }) => `${left} ${bottom}`)).size).toBe(3)
  })
})
