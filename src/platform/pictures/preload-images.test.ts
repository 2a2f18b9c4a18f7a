import { expect, it, vi } from 'vitest'
import { loadImage } from './load-image'
import { preloadImages, preloadNextImages } from './preload-images'

vi.mock('./load-image', () => ({ loadImage: vi.fn(() => new Promise((end) => setTimeout(end, 1000))) }))

it('first preloads the images that the user sees next', async () => {
  vi.useFakeTimers()
  const loaded = () => vi.mocked(loadImage).mock.calls.map(([uri]) => uri)
  preloadImages(['totem 1', 'totem 2', 'totem 3'])
  preloadNextImages(['card 1', 'card 2', 'card 3'])
  expect(loaded()).toEqual(['card 1', 'card 2'])

  await vi.advanceTimersByTimeAsync(2000)
  expect(loaded()).toEqual(['card 1', 'card 2', 'card 3'])

  await vi.advanceTimersByTimeAsync(1000)
  expect(loaded().slice(3)).toEqual(['totem 1', 'totem 2'])
})
