import { expect, it } from 'vitest'
import { getCropPixels } from '@/platform/pictures/crop-area'
import {
  getSizeToFillFrame,
  getVisiblePhotoPart,
  initialCropPosition,
  keepPhotoInFrame,
  zoomAroundPoint,
} from './crop-position'

const frame = { width: 90, height: 160 }
const screen = { width: 1080, height: 1920 }

it.each([
  ['the middle of a wide photo', { width: 3200, height: 1600 }, { x: 0, y: 0 }, [1150, 0, 900, 1600]],
  [
    'the left end of a wide photo that is dragged too far',
    { width: 3200, height: 1600 },
    { x: 900, y: 70 },
    [0, 0, 900, 1600],
  ],
  ['the lower end of a tall photo', { width: 900, height: 3200 }, { x: 0, y: -900 }, [0, 1600, 900, 1600]],
])('the cropped picture shows %s', (_, whole, { x, y }, [originX, originY, width, height]) => {
  const photo = getSizeToFillFrame(whole, frame)
  const cut = getVisiblePhotoPart(keepPhotoInFrame({ x, y, zoom: 1 }, photo, frame), photo, frame)
  expect(getCropPixels(cut, whole, screen)).toEqual({
    part: { originX, originY, width, height },
    drawn: { width, height },
  })
})

it('zooms a photo around the position of the fingers', () => {
  const photo = getSizeToFillFrame({ width: 1800, height: 3200 }, frame)
  const corner = { x: -45, y: -80 }
  const place = zoomAroundPoint(initialCropPosition, 2, corner)
  expect(getVisiblePhotoPart(keepPhotoInFrame(place, photo, frame), photo, frame)).toEqual({
    x: 0,
    y: 0,
    width: 0.5,
    height: 0.5,
  })
  expect(zoomAroundPoint(place, 0, corner)).toEqual(initialCropPosition)
})

it('scales a large photo down to the screen size', () => {
  const { drawn } = getCropPixels({ x: 0, y: 0, width: 1, height: 1 }, { width: 2250, height: 4000 }, screen)
  expect(drawn).toEqual(screen)
})
