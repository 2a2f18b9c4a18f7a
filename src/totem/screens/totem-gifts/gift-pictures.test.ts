import { expect, it } from 'vitest'
import { getGiftPictures } from './gift-pictures'

const treats = (count: number) => ['noodles', 'crayons', 'pancakes', 'sushi'].slice(0, count).map((id) => ({ id }))

it.each([
  { rewards: {}, pictures: [] },
  { rewards: { boosts: 2, superlikes: 1, consumables: treats(4) }, pictures: ['boosts', 'superlikes', 'noodles'] },
  { rewards: { consumables: treats(1) }, pictures: ['noodles center'] },
  { rewards: { consumables: treats(2) }, pictures: ['noodles left', 'crayons right'] },
  { rewards: { consumables: treats(4) }, pictures: ['noodles', 'crayons', 'pancakes'] },
  { rewards: { invites: 1, consumables: treats(2) }, pictures: ['invites left', 'noodles', 'crayons'] },
  { rewards: { invites: 1, boosts: 1 }, pictures: ['boosts left', 'invites right'] },
  {
    rewards: { invites: 1, boosts: 1, superlikes: 3, consumables: treats(2) },
    pictures: ['boosts', 'invites', 'superlikes'],
  },
])('shows the pictures $pictures for the rewards $rewards', ({ rewards, pictures }) => {
  const shown = getGiftPictures(rewards)
  expect(shown.map(({ power, treatId, pinned }) => [power ?? treatId, pinned].filter(Boolean).join(' '))).toEqual(
    pictures,
  )
})
