import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { connectToBackEnd, signIn } from '@/api/testing/back-end'
import { TotemCustomizationCategory, TotemType } from '@/core/enums'
import { LoadState } from '@/core/framework'
import { initialLocalStorage, load, StorageKeys } from '@/core/storage'
import type { BackEnd } from '../../../server/back-end'
import { createTotemsModel } from './create-totems-model'
import { getCustomizationImageUri, getCustomizationImageUriByItem } from './customization-images'

let backEnd: BackEnd
let totems: ReturnType<typeof createTotemsModel>
const start = () => {
  totems?.dispose()
  totems = createTotemsModel()
}
const config = { path: /^\/totems\/config/ }
const pictureOf = (totemId: string) => totems.selectors.totemById(totemId)?.image
const state = () => totems.store.totems.state

beforeEach(async () => {
  backEnd = await connectToBackEnd()
  await signIn()
  start()
})
afterEach(async () => {
  delete initialLocalStorage[StorageKeys.Totems]
  await backEnd.close()
})

it('fetches the catalogue of totems only once, and restores it at the next launch', async () => {
  const builtIn = pictureOf('lally')
  expect(builtIn).toBeTruthy()
  totems.actions.fetchTotemsConfig()
  await vi.waitFor(() => expect(state().loadState).toBe(LoadState.Fulfilled))
  const read = pictureOf('lally')
  expect(read).not.toBe(builtIn)
  totems.actions.fetchTotemsConfig()
  expect(backEnd.requests.find(config)).toHaveLength(1)

  initialLocalStorage[StorageKeys.Totems] = await vi.waitFor(async () => {
    const stored = await load(StorageKeys.Totems)
    expect(stored).toBeTruthy()
    return stored
  })
  start()
  expect(pictureOf('lally')).toBe(read)
  expect(state().loadState).toBe(LoadState.Initial)
})

it('keeps the catalogue of totems when a fetch fails', async () => {
  backEnd.faults.fail(config, 500, 1)
  totems.actions.fetchTotemsConfig()
  await vi.waitFor(() => expect(state()).toMatchObject({ loadState: LoadState.Rejected, error: /./ }))
  expect(totems.selectors.totems).toHaveProperty('joouz')

  totems.actions.fetchTotemsConfig()
  await vi.waitFor(() => expect(state().loadState).toBe(LoadState.Fulfilled))
})

it('fetches the limits of the totem’s needs, such as its appetite', async () => {
  expect(totems.selectors.totemProgressBars).toEqual({})
  totems.actions.fetchTotemStatesConfig()
  await vi.waitFor(() => expect(totems.selectors.totemProgressBars.leisure?.max).toBe(100))
})

describe('the picture of a totem', () => {
  const base = /^http:\/\/resources\.localhost:\d+\/unity\/customization\//
  it.each([
    [{ accessoryId: 'accessories-fire' }, 'lotty/fire/image.webp'],
    [{ eyeId: 'eyes-blue' }, 'lotty/default/default/blue/image.webp'],
    [{ eyeId: 'eyes-default', skinToneId: null, accessoryId: '' }, 'lotty/image.webp'],
    [{ skinToneId: 'skinTones-daisy', eyeId: 'eyes-default' }, 'lotty/default/bluechamomile/image.webp'],
  ])('with the items %o has a URL with the ending %s', (look, path) => {
    expect(getCustomizationImageUri({ totemId: 'lally', ...look })?.replace(base, '')).toBe(path)
  })

  it.each([
    { totemId: 'newcomer' },
    { totemId: 'lally', eyeId: 'eyes-newest' },
    { totemId: 'lally', eyeId: 'toString' },
  ])('has no URL if one of these parts is unknown: %o', (look) =>
    expect(getCustomizationImageUri(look)).toBeUndefined(),
  )

  it('shows the totem with an item from the shop', () => {
    const { customizationsById, newSkinsById } = totems.selectors
    const [eyes, room, look] = [
      customizationsById['eyes-crush'],
      customizationsById['rooms-sleep'],
      newSkinsById['newSkins-firefly'],
    ]
    if (!eyes || !room || !look) throw new Error('The catalogue has changed')
    const pictureOfItem = (item: typeof eyes | typeof look) =>
      getCustomizationImageUriByItem({ totemId: TotemType.Isum, item })

    expect(pictureOfItem(eyes)).toMatch(/icy\/default\/default\/heart\/image\.webp$/)
    expect(pictureOfItem(look)).toMatch(/icy\/fire\/fire\/neon\/image\.webp$/)
    expect(pictureOfItem(room)).toBe(room.image)
    const skin = totems.selectors.totemById('isum')?.skins['skin-body-isum-bubbly']
    if (skin) expect(getCustomizationImageUriByItem({ totemId: 'isum', item: skin })).toBe(skin.image)
    const newest = { ...eyes, id: 'eyes-newest', category: TotemCustomizationCategory.Eyes }
    expect(pictureOfItem({ ...newest, images: { isum: 'on-isum.webp' } })).toBe('on-isum.webp')
    expect(pictureOfItem({ ...newest, images: {} })).toBe(eyes.image)
  })
})
