import sharp from 'sharp'
import { expect, it } from 'vitest'
import { TotemType } from '@/core/enums'
import { outfitItems } from '@/resources/catalogues/outfits'
import { skinsOf } from '@/resources/catalogues/skins'
import { drawItem } from './draw-item'
import { drawTotem } from './draw-totem'
import { renderTotem } from './render'

const worn = (id: string) => ({
  ...(id.startsWith('eyes-') && { eyes: id }),
  ...(id.startsWith('skinTones-') && { skinTone: id }),
  ...(id.startsWith('accessories-') && { accessory: id }),
})

it('gives every item and skin of the catalogue a look of its own', () => {
  const plain = drawTotem({ species: TotemType.Kittysu })
  const isBasic = (id: string) => id.includes('-default')
  const items = outfitItems.filter(({ id }) => !isBasic(id) && !id.startsWith('rooms-'))
  const endings = new Set(Object.values(TotemType).flatMap((totemId) => skinsOf(totemId).map(({ ending }) => ending)))

  const looks = [
    ...items.map(({ id }) => drawTotem({ species: TotemType.Kittysu, ...worn(id) })),
    ...[...endings].map((skin) => drawTotem({ species: TotemType.Lally, skin })),
  ]
  const alone = outfitItems.filter(({ id }) => !isBasic(id)).map(({ id }) => drawItem(id))

  expect(new Set([plain, ...looks]).size).toBe(looks.length + 1)
  expect(new Set(alone).size).toBe(alone.length)
})

it('renders a totem in the asked width, whatever it wears', async () => {
  const picture = await renderTotem({ species: 'ex-el', accessory: 'accessories-unheard-of' }, 90)

  expect(await sharp(picture).metadata()).toMatchObject({ format: 'webp', width: 90, height: 90 })
})
