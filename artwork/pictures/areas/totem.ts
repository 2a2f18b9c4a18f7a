/*
 * Builds the record of SVG pictures for totems: their room, the tabs and gifts around them, speech
 * bubbles and bonus emoji. Most entries are finished by one call to a shared helper. The tab icons
 * are instead derived from a small table, which yields a normal and an active picture for each
 * row. `TotemCustomizationTabsIcon` and `FriendshipBonuses` stay nested records, while the first
 * folder group is spread into the top level. The room is the exception to the usual path: it is
 * written directly as a width, a height and markup, without `createPicture`.
 */
import { palette } from '../../../src/resources/theme/palette'
import { drawRoom } from '../../creatures/rooms'
import { drawDots, drawHeart, drawSparkle, drawSpeechBubble } from '../clay'
import { drawBoostIcon, drawMessageIcon, drawSuperlikeIcon } from '../emblems'
import { createEmojiPicture, createIconPicture, drawEmoji, drawIcon } from '../icons'
import { createBlurredBackground, createPicture, type Picture, type PicturesByName, putInFolder } from '../picture'

const { white, electricViolet } = palette

/**
 * The two states swap their colours. A chosen tab has a solid violet disc with a white icon; the
 * other has a white disc with a violet icon, and its opacity of 0.88 lets a little of the
 * background through.
 */
const tab = (name: string, chosen: boolean): Picture =>
  createPicture(45, 45, () =>
    [
      `<circle cx="22.5" cy="22.5" r="19.5" fill="${chosen ? electricViolet : white}" fill-opacity="${chosen ? 1 : 0.88}"/>`,
      drawIcon(name, { x: 22.5, y: 22.5, size: 25, colour: chosen ? white : electricViolet }),
    ].join(''),
  )
/**
 * The key becomes the picture's name and the value is the icon to draw. For example, `eyes: 'eye'`
 * yields `eyes` and `eyesActive`, both with the icon `eye`. A new row therefore adds two pictures.
 */
const tabs = {
  accessories: 'crown',
  eyes: 'eye',
  leather: 'palette',
  outfits: 't-shirt',
  rooms: 'armchair',
}

/**
 * Draws the content after the bubble, so that it lies on top, and gives both the same painter. The
 * bubble's body is centred above the given position because the tail takes up the space below.
 * With size 33 at y 32, the middle of the body is at about y 28, which is why the contents sit at
 * about 27 and not at 32.
 */
const talk = (content: (painter: Parameters<typeof drawSpeechBubble>[0]) => string) =>
  createPicture(70, 66, (p) => drawSpeechBubble(p, 'white', { x: 35, y: 32, size: 33 }) + content(p))

/**
 * The names of the pictures are the keys here, so in the spread group a name must not repeat one
 * of the top level: the later entry would replace the earlier one without an error.
 */
export const totemPictures: PicturesByName = {
  ...putInFolder('totem-customization', {
    totemCustomizationVerticalTabsBlur: createPicture(
      60,
      260,
      (painter) =>
        `<rect x="12" y="14" width="36" height="232" rx="18" fill="#fff" fill-opacity="0.55" filter="${painter.blur(6)}"/>`,
      { soft: true },
    ),
    moreItemsComing: createPicture(320, 131, (p) =>
      [
        drawEmoji('top-hat', { x: 66, y: 54, size: 62, turn: -14 }),
        drawEmoji('sunglasses', { x: 252, y: 48, size: 62, turn: 12 }),
        drawEmoji('wrapped-gift', { x: 160, y: 70, size: 108 }),
        drawEmoji('t-shirt', { x: 98, y: 98, size: 50, turn: -8 }),
        drawEmoji('crown', { x: 224, y: 96, size: 48, turn: 10 }),
        drawSparkle('#ffc400', { x: 116, y: 24, size: 9 }),
        drawSparkle('#ffc400', { x: 204, y: 16, size: 7 }),
        drawHeart(p, 'pink', { x: 292, y: 96, size: 10, tilt: 12 }),
        drawHeart(p, 'violet', { x: 26, y: 100, size: 10, tilt: -12 }),
      ].join(''),
    ),
  }),
  totemRoom: { width: 390, height: 390, svg: drawRoom('home', 'card') },
  plusIconSquare: createIconPicture('plus', 40, electricViolet),
  burgerOutline: createIconPicture('hamburger', [29, 17], white, { size: 19 }),
  gamepadOutline: createIconPicture('game-controller', [29, 17], white, { size: 22 }),
  cloudOutline: createIconPicture('cloud', [23, 24], white, { size: 23 }),
  paw: createIconPicture('paw-print', [33, 29], electricViolet, { size: 31 }),
  pawFilled: createIconPicture('paw-print', [33, 29], electricViolet, { filled: true, size: 31 }),
  pawLarge: createIconPicture('paw-print', 102, white, { filled: true }),
  lockRound: createPicture(
    40,
    40,
    () =>
      `<circle cx="20" cy="20" r="19.5" fill="#fff"/>${drawIcon('lock-simple', { x: 20, y: 20, size: 23, colour: electricViolet })}`,
    { flat: true },
  ),
  blurBackground: createBlurredBackground(390, 844, [
    [40, 110, 300, palette.neonPink, 0.6],
    [380, 340, 300, palette.softBlue, 0.8],
    [60, 640, 320, palette.mauve, 0.6],
    [370, 850, 260, palette.neonPink, 0.5],
  ]),
  boostGiftIcon: createPicture(180, 160, () => drawBoostIcon({ x: 90, y: 80, size: 72 })),
  inviteGiftIcon: createPicture(180, 160, (p) => drawMessageIcon(p, { x: 90, y: 80, size: 68 })),
  superlikeGiftIcon: createPicture(180, 160, (p) => drawSuperlikeIcon(p, { x: 90, y: 82, size: 58 })),
  dialogIcon0: talk((p) => drawHeart(p, 'pink', { x: 35, y: 27, size: 12 })),
  dialogIcon1: talk(() => drawDots(electricViolet, { x: 35, y: 30, size: 30 })),
  dialogIcon2: talk(() => drawEmoji('musical-notes', { x: 35, y: 27, size: 30 })),
  TotemCustomizationTabsIcon: putInFolder(
    'totem-customization',
    Object.fromEntries(
      Object.entries(tabs).flatMap(([name, sign]) => [
        [name, tab(sign, false)],
        [`${name}Active`, tab(sign, true)],
      ]),
    ),
  ),
  FriendshipBonuses: putInFolder('friendship-bonuses', {
    bracelet: createEmojiPicture('prayer-beads', 100),
    customizeThis: createEmojiPicture('artist-palette', 100),
    superpowers: createEmojiPicture('high-voltage', 100),
    fiveStars: createEmojiPicture('glowing-star', 100),
    icebreaker: createEmojiPicture('ice', 100),
    inForATreat: createEmojiPicture('doughnut', 100),
    matchmaker: createEmojiPicture('heart-with-arrow', 100),
    moodRing: createEmojiPicture('ring', 100),
    pimpMyApp: createEmojiPicture('mobile-phone', 100),
    surprise: createEmojiPicture('wrapped-gift', 100),
  }),
}
