import { palette } from '../../../src/resources/theme/palette'
import { drawRoom } from '../../creatures/rooms'
import { bubble, dots, heart, sparkle } from '../clay'
import { message, spotlight, superlike } from '../emblems'
import { emoji, glyph, icon, object } from '../glyphs'
import { drawing, haze, inFolder, type Picture, type Pictures } from '../picture'

const { white, electricViolet } = palette

const tab = (name: string, chosen: boolean): Picture =>
  drawing(45, 45, () =>
    [
      `<circle cx="22.5" cy="22.5" r="19.5" fill="${chosen ? electricViolet : white}" fill-opacity="${chosen ? 1 : 0.88}"/>`,
      glyph(name, { x: 22.5, y: 22.5, size: 25, colour: chosen ? white : electricViolet }),
    ].join(''),
  )
const tabs = {
  accessories: 'crown',
  eyes: 'eye',
  leather: 'palette',
  outfits: 't-shirt',
  rooms: 'armchair',
}

const talk = (content: (painter: Parameters<typeof bubble>[0]) => string) =>
  drawing(70, 66, (p) => bubble(p, 'white', { x: 35, y: 32, size: 33 }) + content(p))

export const totem: Pictures = {
  ...inFolder('totem-customization', {
    totemCustomizationVerticalTabsBlur: drawing(
      60,
      260,
      (painter) =>
        `<rect x="12" y="14" width="36" height="232" rx="18" fill="#fff" fill-opacity="0.55" filter="${painter.blur(6)}"/>`,
      { soft: true },
    ),
    moreItemsComing: drawing(320, 131, (p) =>
      [
        emoji('top-hat', { x: 66, y: 54, size: 62, turn: -14 }),
        emoji('sunglasses', { x: 252, y: 48, size: 62, turn: 12 }),
        emoji('wrapped-gift', { x: 160, y: 70, size: 108 }),
        emoji('t-shirt', { x: 98, y: 98, size: 50, turn: -8 }),
        emoji('crown', { x: 224, y: 96, size: 48, turn: 10 }),
        sparkle('#ffc400', { x: 116, y: 24, size: 9 }),
        sparkle('#ffc400', { x: 204, y: 16, size: 7 }),
        heart(p, 'pink', { x: 292, y: 96, size: 10, tilt: 12 }),
        heart(p, 'violet', { x: 26, y: 100, size: 10, tilt: -12 }),
      ].join(''),
    ),
  }),
  totemRoom: { width: 390, height: 390, svg: drawRoom('home', 'card') },
  plusIconSquare: icon('plus', 40, electricViolet),
  burgerOutline: icon('hamburger', [29, 17], white, { size: 19 }),
  gamepadOutline: icon('game-controller', [29, 17], white, { size: 22 }),
  cloudOutline: icon('cloud', [23, 24], white, { size: 23 }),
  paw: icon('paw-print', [33, 29], electricViolet, { size: 31 }),
  pawFilled: icon('paw-print', [33, 29], electricViolet, { filled: true, size: 31 }),
  pawLarge: icon('paw-print', 102, white, { filled: true }),
  lockRound: drawing(
    40,
    40,
    () =>
      `<circle cx="20" cy="20" r="19.5" fill="#fff"/>${glyph('lock-simple', { x: 20, y: 20, size: 23, colour: electricViolet })}`,
    { flat: true },
  ),
  blurBackground: haze(390, 844, [
    [40, 110, 300, palette.neonPink, 0.6],
    [380, 340, 300, palette.softBlue, 0.8],
    [60, 640, 320, palette.mauve, 0.6],
    [370, 850, 260, palette.neonPink, 0.5],
  ]),
  boostGiftIcon: drawing(180, 160, () => spotlight({ x: 90, y: 80, size: 72 })),
  inviteGiftIcon: drawing(180, 160, (p) => message(p, { x: 90, y: 80, size: 68 })),
  superlikeGiftIcon: drawing(180, 160, (p) => superlike(p, { x: 90, y: 82, size: 58 })),
  dialogIcon0: talk((p) => heart(p, 'pink', { x: 35, y: 27, size: 12 })),
  dialogIcon1: talk(() => dots(electricViolet, { x: 35, y: 30, size: 30 })),
  dialogIcon2: talk(() => emoji('musical-notes', { x: 35, y: 27, size: 30 })),
  TotemCustomizationTabsIcon: inFolder(
    'totem-customization',
    Object.fromEntries(
      Object.entries(tabs).flatMap(([name, sign]) => [
        [name, tab(sign, false)],
        [`${name}Active`, tab(sign, true)],
      ]),
    ),
  ),
  FriendshipBonuses: inFolder('friendship-bonuses', {
    bracelet: object('prayer-beads', 100),
    customizeThis: object('artist-palette', 100),
    superpowers: object('high-voltage', 100),
    fiveStars: object('glowing-star', 100),
    icebreaker: object('ice', 100),
    inForATreat: object('doughnut', 100),
    matchmaker: object('heart-with-arrow', 100),
    moodRing: object('ring', 100),
    pimpMyApp: object('mobile-phone', 100),
    surprise: object('wrapped-gift', 100),
  }),
}
