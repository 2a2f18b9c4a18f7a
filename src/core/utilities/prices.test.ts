import { expect, it } from 'vitest'
import { getBundlePrice, isOfferAvailable } from './prices'

const discount = { 2: 0.85, 3: 0.8, 4: 0.75 }

it.each([
  [[], 0],
  [[150], 150],
  [[150, 0], 150],
  [[100, 100], 170],
  [[30, 70, 100], 160],
  [[30, 70, 100, 500], 525],
  [[150, 30, 70], 200],
  [[30, 0, 100], 110],
  [[1, 2, 3, 4, 5], 15],
])('outfit items with the prices %j cost %i coins together', (prices, together) => {
  expect(getBundlePrice(prices, discount)).toBe(together)
})

it('the price of several outfit items has no rounding error', () => {
  expect(getBundlePrice([40, 50], { 2: 0.7 })).toBe(63)
})

it.each([
  [undefined, true],
  ['soon', true],
  ['2999-01-01T00:00:00Z', true],
  ['2020-01-01T00:00:00Z', false],
])('an offer with the end date "%s" is available now: %s', (availableUntil, isIt) => {
  expect(isOfferAvailable({ availableUntil })).toBe(isIt)
})
