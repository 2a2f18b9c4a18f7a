/*
 * Checks that no two outfit items or skins give the same picture, and that rendering copes with an
 * unknown accessory. The first test compares drawings as strings, so it catches exact duplicates
 * and not near likenesses. The second runs the whole way to an encoded image.
 */
import sharp from 'sharp'
import { expect, it } from 'vitest'
import { TotemType } from '@/core/enums'
import { outfitItems } from '@/resources/catalogues/outfits'
import { getTotemSkins } from '@/resources/catalogues/skins'
import { drawOutfitItem } from './draw-outfit-item'
import { drawTotem } from './draw-totem'
import { renderTotem } from './render'

/**
 * The prefix of the id decides which option is set. Another prefix gives an empty object, so that
 * item would look like the plain totem and fail the test.
 */
const wearing = (id: string) => ({
  ...(id.startsWith('eyes-') && { eyes: id }),
  ...(id.startsWith('skinTones-') && { skinTone: id }),
  ...(id.startsWith('accessories-') && { accessory: id }),
})

/** Returns the ids of all items that look exactly like another item. */
const alike = (looks: Record<string, string>) =>
  Object.keys(looks).filter((id) => Object.values(looks).filter((look) => look === looks[id]).length > 1)

it('draws a different picture for each outfit item and each skin', () => {
  const isBasic = (id: string) => id.includes('-default')
  const items = outfitItems.map(({ id }) => id).filter((id) => !isBasic(id))
  const endings = new Set(
    Object.values(TotemType).flatMap((totemId) => getTotemSkins(totemId).map(({ ending }) => ending)),
  )

  // `wearing` has no option for rooms, so they are compared below as separate pictures.
  const worn = items.filter((id) => !id.startsWith('rooms-'))
  // The entry `plain` exposes an item that changes nothing on the totem.
  const looks = Object.fromEntries([
    ['plain', drawTotem({ species: TotemType.Kittysu })],
    ...worn.map((id) => [id, drawTotem({ species: TotemType.Kittysu, ...wearing(id) })]),
    ...[...endings].map((skin) => [skin, drawTotem({ species: TotemType.Lally, skin })]),
  ])
  const alone = Object.fromEntries(items.map((id) => [id, drawOutfitItem(id)]))

  const toDo = 'These look alike: draw each in artwork/creatures'
  expect(alike(looks), toDo).toEqual([])
  expect(alike(alone), toDo).toEqual([])
})

it('renders a totem even if its accessory is unknown', async () => {
  const picture = await renderTotem({ species: 'ex-el', accessory: 'accessories-unheard-of' }, 90)

  expect(await sharp(picture).metadata()).toMatchObject({ format: 'webp', width: 90, height: 90 })
})
