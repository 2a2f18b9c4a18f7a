import { expect, it } from 'vitest'
import { type AnimationDocument, animations } from '.'

const { loaders, pigeonStickers, textStickers, ...single } = animations

it('animation files contain all their pictures', () => {
  const documents = [single, loaders, pigeonStickers, textStickers].flatMap((group) =>
    Object.values<AnimationDocument>(group),
  )
  const addresses = documents.flatMap(({ assets }) => assets.flatMap((asset) => ('p' in asset ? [asset.p] : [])))

  expect(addresses.filter((address) => !String(address).startsWith('data:image/png;base64,'))).toEqual([])
})

it('the animations of hearts, confetti and loading have the expected length', () => {
  const seconds = ({ ip, op, fr }: AnimationDocument) => (op - ip) / fr

  expect(seconds(animations.superMatchAnimation)).toBe(1.05)
  expect(seconds(animations.confettiAnimation)).toBe(3)
  expect(seconds(loaders['app-loading.json'])).toBe(3)
})
