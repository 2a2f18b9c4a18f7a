import { expect, type Page } from '@playwright/test'
import sharp from 'sharp'
import { strings } from '@/resources/strings'
import type { BackEnd } from '../server/back-end'
import { getButton } from './page'

/** Creates a photo like those of a phone: its metadata contains the orientation and the location. */
const photoWithPlace = () =>
  sharp({ create: { width: 400, height: 200, channels: 3, background: '#8833ff' } })
    .withExif({ IFD3: { GPSLatitudeRef: 'N', GPSLatitude: '52/1 31/1 12/1', GPSLongitude: '13/1 24/1 18/1' } })
    .withMetadata({ orientation: 6 })
    .jpeg()
    .toBuffer()

/** Attaches a photo in the open chat. */
export const attachPhoto = async (page: Page, way: string, buffer: Buffer) => {
  await getButton(page, strings['attach-media']).click()
  const choosing = page.waitForEvent('filechooser')
  await getButton(page, way).click()
  await (await choosing).setFiles({ name: 'IMG_1.JPG', mimeType: 'image/jpeg', buffer })
}

/** Sends a photo in the open chat, and checks that it arrives without its location. */
export const expectPhotoWithoutLocation = async (page: Page, { world }: BackEnd, way: string) => {
  const photo = await photoWithPlace()
  expect((await sharp(photo).metadata()).exif?.includes('N\0')).toBe(true)
  const known = new Set(world.files.keys())
  await attachPhoto(page, way, photo)
  const arrived = () => [...world.files].find(([path]) => !known.has(path))?.[1]
  await expect.poll(arrived).toMatchObject({ mediaType: 'image/jpeg' })
  const { exif, width, height } = await sharp(arrived()?.bytes).metadata()
  expect({ exif, width, height }).toEqual({ exif: undefined, width: 200, height: 400 })
}
