import { describe, expect, it, vi } from 'vitest'
import { getBonusesUpToLevel } from './bonuses'
import { getTimeToNextLevel } from './time-to-next-level'

const NOW = Date.parse('2026-05-17T09:30:00Z')
vi.useFakeTimers({ now: NOW })

it.each([
  { seconds: 2.5 * 3600, label: '2H LEFT', isOver: false },
  { seconds: 3600, label: '1H LEFT', isOver: false },
  { seconds: 59 * 60 + 30, label: '59MIN LEFT', isOver: false },
  { seconds: 30, label: '1MIN LEFT', isOver: false },
  { seconds: -30, label: '1MIN LEFT', isOver: false },
  { seconds: -90, label: '1MIN LEFT', isOver: true },
])('shows “$label” if the next friendship level is due in $seconds seconds', ({ seconds, ...expected }) => {
  expect(getTimeToNextLevel(new Date(NOW + seconds * 1000).toISOString())).toEqual(expected)
})

describe('the list of friendship bonuses', () => {
  it.each([
    { level: 0, selected: 1, titles: ['Mood ring'] },
    { level: 2, selected: 2, titles: ['In for a treat', 'Mood ring'] },
    { level: 3, selected: 1, titles: ['Mood ring'] },
    {
      level: 3,
      selected: 4,
      titles: ['Customize this', 'Icebreaker', 'Surprise', 'Superpowers', 'Mood ring', 'In for a treat'],
    },
  ])('contains the levels up to $selected if the totem has level $level', ({ level, selected, titles }) => {
    expect(getBonusesUpToLevel(selected, level).map(({ title }) => title)).toEqual(titles)
  })
})
