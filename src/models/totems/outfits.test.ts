import { afterEach, describe, expect, it } from 'vitest'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { checkIfCharitySkin, getCustomizationPreviewImageUri } from './outfits'

it('a skin supports a charity if its id has a certain ending', () => {
  expect(checkIfCharitySkin('skin-body-lally-rainbowy')).toBe(true)
  expect(checkIfCharitySkin('skin-body-lally-flames')).toBe(false)
})

describe('the preview of an outfit item', () => {
  const image = 'http://resources.localhost:4000/customization/eyes-blue.webp'
  const images = { lally: 'http://resources.localhost:4000/customization/lally/eyes-blue.webp' }

  afterEach(() => void delete initialLocalStorage[StorageKeys.ApiResourceHost])

  it.each([
    [{ image, images }, 'lally', images.lally],
    [{ image, images }, 'woffy', ''],
    [{ image, images }, undefined, image],
    [{ image }, 'lally', image],
    [{}, undefined, ''],
  ])('with the pictures %o, on the totem %s, has the URL “%s”', (customization, totemId, address) => {
    expect(getCustomizationPreviewImageUri({ customization, totemId })).toBe(address)
  })

  it('comes from another host if the phone has stored one', () => {
    initialLocalStorage[StorageKeys.ApiResourceHost] = 'https://pictures.example.org/'
    expect(getCustomizationPreviewImageUri({ customization: { image } })).toBe(
      'https://pictures.example.org/customization/eyes-blue.webp',
    )
  })
})
