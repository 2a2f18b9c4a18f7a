/*
 * Defines the pictures for the chats: icons, sticker tabs, reactions and two scenes with sad
 * totems. Both scenes draw their totems as one string and pass it through `fadingOut`, which
 * registers a gradient and a mask with the painter and wraps the string in a group. The tabs come
 * in pairs, and the shared `tile` marks the chosen one. Everything is gathered in `chatsPictures`,
 * whose keys are the picture names.
 */
import { palette } from '../../../src/resources/theme/palette'
import type { Painter } from '../../creatures/painter'
import { drawStar } from '../clay'
import { createEmojiPicture, createIconPicture, drawEmoji, drawIcon, drawTotemAt } from '../icons'
import { createPicture, type Picture, type PicturesByName, putInFolder } from '../picture'

const { white, electricViolet, wistful } = palette

/** The background behind the selected tab, for GIFs or for stickers. */
const tile = `<rect x="1" y="1" width="38" height="38" rx="12" fill="${palette.blueChalk}"/>`
/**
 * A tab that is not chosen has no tile, a smaller emoji and half the opacity. The opacity is set
 * on the group, so the emoji fades as a whole and overlapping shapes within it do not show through
 * each other.
 */
const tab = (sticker: string): Picture =>
  createPicture(40, 40, () => `<g opacity="0.5">${drawEmoji(sticker, { x: 20, y: 20, size: 26 })}</g>`)
/**
 * The tile comes first in the string and so lies behind the emoji. The emoji grows from 26 to 30
 * around the same centre, so it does not shift sideways when the tab is chosen.
 */
const chosenTab = (sticker: string): Picture =>
  createPicture(40, 40, () => tile + drawEmoji(sticker, { x: 20, y: 20, size: 30 }))

/**
 * Puts content on a violet disc with a margin of one unit: a size of 34 gives the centre 17 and
 * the radius 16. The content is not moved, so the caller must already have centred it for the same
 * size.
 */
const round = (size: number, content: string) =>
  `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2 - 1}" fill="${electricViolet}"/>${content}`

/** Makes the lower end of a picture fade out, so that a text can follow there. */
const fadingOut = (painter: Painter, [from, to]: [number, number], content: string) => {
  // The gradient uses picture coordinates, so `from` and `to` are heights in the picture and not
  // fractions of a shape. Above `from` the first stop continues, which leaves that part fully
  // visible. With 235 and 350, the picture is at half strength at 292.5 and gone at 350. The
  // gradient has to be defined before the mask, because the mask's text contains the reference
  // returned here.
  const shade = painter.define(
    (id) =>
      `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="${from}" x2="0" y2="${to}"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>`,
  )
  // White in a mask keeps the content and transparency hides it. The rectangle ends at `to`, so
  // nothing below is drawn, even on the canvas that is 527 high. Its width of 390 equals the width
  // of both scenes; a wider scene would be cut off at the right.
  const mask = painter.define((id) => `<mask id="${id}"><rect width="390" height="${to}" fill="${shade}"/></mask>`)
  // The mask is set on a group around all the content, so overlapping totems fade together as one
  // image.
  return `<g mask="${mask}">${content}</g>`
}

/** Sad totems. The picture appears when the user leaves a group, or when a search for members has no result. */
const leaveScreenTotems = createPicture(390, 527, (p) =>
  fadingOut(
    p,
    [235, 350],
    [
      drawTotemAt({ species: 'duchu', eyes: 'eyes-smile-sad', crop: 'cutout' }, { x: 48, y: 214, size: 224, turn: -6 }),
      drawTotemAt({ species: 'woffy', eyes: 'eyes-smile-sad', crop: 'cutout' }, { x: 346, y: 218, size: 224, turn: 6 }),
      drawTotemAt(
        { species: 'kittysu', eyes: 'eyes-smile-sad', pose: 'wave', crop: 'cutout' },
        { x: 196, y: 188, size: 330 },
      ),
    ].join(''),
  ),
)

/** Sad totems. The picture appears when the user leaves the group chat about Pride events. */
const imageWithTotems = createPicture(390, 325, (p) =>
  fadingOut(
    p,
    [200, 325],
    [
      drawTotemAt(
        { species: 'lally', eyes: 'eyes-smile-sad', accessory: 'accessories-pride-stuff', crop: 'cutout' },
        { x: 118, y: 176, size: 286, turn: -4 },
      ),
      drawTotemAt(
        {
          species: 'lachin',
          eyes: 'eyes-smile-sad',
          accessory: 'accessories-lgbt-cloak',
          pose: 'wave',
          crop: 'cutout',
        },
        { x: 278, y: 184, size: 270, turn: 4 },
      ),
      drawStar(p, 'yellow', { x: 198, y: 42, size: 17, tilt: -10 }),
    ].join(''),
  ),
)

/**
 * The two scenes enter under their own constant names, so renaming a constant also renames its
 * picture. The reactions stay nested under `MessageReactionsImages` because `putInFolder` is not
 * spread there. `gifActive` uses the same tile as the chosen sticker tabs, so the row looks alike.
 */
export const chatsPictures: PicturesByName = {
  gifIcon: createIconPicture('sticker', 34, electricViolet, { size: 30 }),
  keyboardIconNew: createIconPicture('keyboard', 34, electricViolet, { size: 30 }),
  mediaIcon: createIconPicture('camera', 34, electricViolet, { size: 30 }),
  sendIconNew: createPicture(34, 34, () => round(34, drawIcon('arrow-up', { x: 17, y: 17, size: 21, colour: white })), {
    flat: true,
  }),
  icebreakersIcon: createEmojiPicture('ice', 34),
  editIcon: createIconPicture('pencil-simple', 16, white),
  messageCloseIcon: createIconPicture('x', 14, wistful, { size: 16 }),
  messageEditIcon: createIconPicture('pencil-simple', 24, electricViolet),
  messageReplyIcon: createIconPicture('arrow-bend-up-left', 24, electricViolet),
  playIcon: createIconPicture('play', 34, white, { filled: true, size: 28 }),
  pauseIcon: createIconPicture('pause', 34, white, { filled: true, size: 28 }),
  scrollBottom: createPicture(48, 48, (painter) =>
    [
      `<circle cx="24" cy="26" r="19" fill="#35106e" fill-opacity="0.28" filter="${painter.blur(2.4)}"/>`,
      '<circle cx="24" cy="24" r="20" fill="#fff"/>',
      drawIcon('caret-down', { x: 24, y: 25, size: 23, colour: electricViolet }),
    ].join(''),
  ),
  chatMuteIcon: createIconPicture('bell-slash', 30, white),
  chatUnmuteIcon: createIconPicture('bell', 30, white),
  unverifiedIcon: createIconPicture('seal-check', 16, white, { filled: true, size: 18 }),
  leaveScreenTotems,
  imageWithTotems,
  gif: createIconPicture('gif', 40, wistful, { size: 30 }),
  gifActive: createPicture(40, 40, () => tile + drawIcon('gif', { x: 20, y: 20, size: 30, colour: electricViolet })),
  rainbowStickers: tab('rainbow'),
  rainbowStickersActive: chosenTab('rainbow'),
  cartoonStickers: tab('alien-monster'),
  cartoonStickersActive: chosenTab('alien-monster'),
  memStickers: tab('face-with-tears-of-joy'),
  memStickersActive: chosenTab('face-with-tears-of-joy'),
  prideStickers: tab('unicorn'),
  prideStickersActive: chosenTab('unicorn'),
  searchByGiphy: createPicture(
    66,
    24,
    () =>
      drawIcon('magnifying-glass', { x: 12, y: 12, size: 20, colour: wistful }) +
      drawIcon('gif', { x: 42, y: 12, size: 28, colour: wistful }),
    { flat: true },
  ),
  MessageReactionsImages: putInFolder('message-reactions', {
    skull: createEmojiPicture('skull', 44),
    backhandPointing: createEmojiPicture('backhand-index-pointing-up', 44),
    smilingFace: createEmojiPicture('smiling-face-with-smiling-eyes', 44),
    redHeart: createEmojiPicture('red-heart', 44),
    pleadingFace: createEmojiPicture('pleading-face', 44),
    cryingFace: createEmojiPicture('loudly-crying-face', 44),
    fire: createEmojiPicture('fire', 44),
  }),
}
