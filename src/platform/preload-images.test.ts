import { expect, it, vi } from 'vitest'
import { loadImage } from './load-image'
import { preloadImages, preloadNextImages } from './preload-images'

vi.mock('./load-image', () => ({ loadImage: vi.fn(() => new Promise(() => {})) }))

it('loads two at a time, and the next cards without waiting for a catalogue', () => {
  preloadImages(['totem 1', 'totem 2', 'totem 3'])
  preloadNextImages(['card 1', 'card 2', 'card 3'])
  expect(vi.mocked(loadImage).mock.calls.map(([uri]) => uri)).toEqual(['totem 1', 'totem 2', 'card 1', 'card 2'])
})
