import { afterEach, describe, expect, it } from 'vitest'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { checkIfCharitySkin, getCustomizationPreviewImageUri } from './outfits'

it('knows the skins that support a charity by their ending', () => {
  expect(checkIfCharitySkin('skin-body-lally-rainbowy')).toBe(true)
  expect(checkIfCharitySkin('skin-body-lally-flames')).toBe(false)
})

describe('the preview of an outfit', () => {
  const image = 'http://resources.localhost:4000/customization/eyes-blue.webp'
  const images = { lally: 'http://resources.localhost:4000/customization/lally/eyes-blue.webp' }

  afterEach(() => void delete initialLocalStorage[StorageKeys.ApiResourceHost])

  it.each([
    [{ image, images }, 'lally', images.lally],
    [{ image, images }, 'woffy', ''],
    [{ image, images }, undefined, image],
    [{ image }, 'lally', image],
    [{}, undefined, ''],
  ])('%o on %s is %s', (customization, totemId, address) => {
    expect(getCustomizationPreviewImageUri({ customization, totemId })).toBe(address)
  })

  it('comes from the host that was chosen', () => {
    initialLocalStorage[StorageKeys.ApiResourceHost] = 'https://pictures.example.org/'
    expect(getCustomizationPreviewImageUri({ customization: { image } })).toBe(
      'https://pictures.example.org/customization/eyes-blue.webp',
    )
  })
})
