/*
 * Defines the pictures that are common to the whole application, such as tab icons, arrows and
 * default avatars. Most come straight from icon names. The arrows and avatars have small helpers,
 * because the same drawing is needed in several sizes, and the snow is a path drawn by hand and
 * shaded as clay.
 */
import { palette } from '../../../src/resources/theme/palette'
import { drawShadedShape } from '../clay'
import { drawDefaultAvatar } from '../emblems'
import { createIconPicture, drawIcon } from '../icons'
import { createPicture, type PicturesByName } from '../picture'

const { white, navy } = palette
const TAB: [number, number] = [29, 30]

/**
 * Draws an arrow head as one line with three points. The direction only swaps the x of the tip and
 * of the open ends.
 */
const chevron = (width: number, height: number, weight: number, towards: 'left' | 'right') => {
  // Half the line's thickness is kept free on all sides, so the round ends are not cut off. For 14
  // by 22 with a weight of 3 to the left, the line runs from 12.5,1.5 over 1.5,11 to 12.5,20.5.
  const inset = weight / 2
  const [near, far] = towards === 'left' ? [width - inset, inset] : [inset, width - inset]
  const path = `M${near},${inset} L${far},${height / 2} L${near},${height - inset}`
  return createPicture(
    width,
    height,
    () =>
      `<path d="${path}" fill="none" stroke="#fff" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round"/>`,
    { flat: true },
  )
}

/**
 * The corner radius makes the shape: 0 leaves a square, and 60 at a size of 120 gives a full
 * circle.
 */
const avatar = (size: number, corner: number) =>
  createPicture(size, size, (painter) => {
    // The avatar is drawn for the full square, and this clip cuts its corners.
    const frame = painter.define(
      (id) => `<clipPath id="${id}"><rect width="${size}" height="${size}" rx="${corner}"/></clipPath>`,
    )
    return `<g clip-path="${frame}">${drawDefaultAvatar(painter, size)}</g>`
  })

/**
 * One closed outline: the upper edge runs to the right, and the lower edge returns with its drips.
 * It spans x from 8 to 346, which leaves 8 units free on both sides of the 354 wide picture.
 */
const SNOW =
  'M8,22 C8,8 30,4 44,10 C58,0 84,2 96,10 C112,0 140,2 152,9 C170,0 196,3 206,11 C222,1 248,2 260,10 C276,1 300,3 312,11 C330,4 346,10 346,22 ' +
  'C346,34 330,36 322,31 C318,44 304,44 300,32 C288,38 272,36 264,30 C260,48 244,48 240,31 C226,38 208,36 198,30 C194,42 180,42 176,31 ' +
  'C162,37 146,36 136,30 C132,50 116,50 112,31 C98,38 82,36 72,30 C68,43 54,43 50,32 C34,38 8,36 8,22Z'

export const commonPictures: PicturesByName = {
  tabBarSwipes: createIconPicture('cards', TAB, white),
  tabBarChats: createIconPicture('chats-circle', TAB, white),
  tabBarShop: createIconPicture('storefront', TAB, white),
  tabBarAccount: createIconPicture('user-circle', TAB, white),
  snowBorder: createPicture(354, 52, (painter) =>
    drawShadedShape(painter, SNOW, 'white', { x: 0, y: 0, size: 100 }, 0.09),
  ),
  backIcon: createIconPicture('caret-left', 24, navy),
  backArrow: chevron(14, 22, 3, 'left'),
  closeIconWhite: createIconPicture('x', 24, white),
  rightChevron: chevron(6, 9, 1.6, 'right'),
  checkIcon: createIconPicture('check', 24, white),
  verifiedIcon: createPicture(
    16,
    16,
    () =>
      `<circle cx="8" cy="8" r="4.5" fill="#fff"/>${drawIcon('seal-check', { x: 8, y: 8, size: 18, colour: palette.softBlue, filled: true })}`,
    { flat: true },
  ),
  playVideoIcon: createIconPicture('play', 44, white, { filled: true }),
  reportIcon: createIconPicture('dots-three', 24, white),
  quotes: createIconPicture('quotes', [22, 16], palette.nepal, { filled: true, size: 25, turn: 180 }),
  defaultAvatar: avatar(240, 0),
  defaultAvatarRound: avatar(120, 60),
}
