import { palette } from '../../../src/resources/theme/palette'
import type { Painter } from '../../creatures/painter'
import { coin, hexagon, put, star, wedge } from '../clay'
import { button, like, mark, medal, medalPath, message, softMark, spotlight, superlike } from '../emblems'
import { freeCoins } from '../free-coins'
import { emoji, glyph, icon, object } from '../glyphs'
import { drawing, haze, inFolder, type Picture, type Pictures } from '../picture'
import { lights } from './contacts'

const { white, electricViolet } = palette

const seal = (colour: string, sign: string): Picture =>
  drawing(
    22,
    22,
    () => `<circle cx="11" cy="11" r="6" fill="#fff"/>${glyph(sign, { x: 11, y: 11, size: 25, colour, filled: true })}`,
    { flat: true },
  )

const emptyBadge = (sign: string) =>
  drawing(122, 119, () => {
    const path = put(medalPath, { x: 61, y: 59.5, size: 54 })
    return [
      `<path d="${path}" fill="${palette.mauve}" fill-opacity="0.28" stroke="${palette.mauve}" stroke-width="3" stroke-dasharray="7 8" stroke-linecap="round"/>`,
      glyph(sign, { x: 61, y: 59.5, size: 44, colour: palette.mauve }),
    ].join('')
  })

const checkbox = (filled: boolean) =>
  drawing(
    24,
    24,
    () =>
      filled
        ? `<rect x="2" y="2" width="20" height="20" rx="6.5" fill="${electricViolet}"/>${glyph('check', { x: 12, y: 12, size: 15, colour: white })}`
        : `<rect x="3.1" y="3.1" width="17.8" height="17.8" rx="5.6" fill="#fff" stroke="${palette.wistful}" stroke-width="2.2"/>`,
    { flat: true },
  )

const letter = (colour: 'green' | 'pink', sign: string) => (painter: Painter) =>
  emoji('envelope', { x: 21, y: 16, size: 42 }) + button(painter, colour, sign, { x: 34, y: 28, size: 9.5 }, false)

const notice = (draw: (painter: Painter) => string) => drawing(44, 44, draw)

/** Where the emblem with the level stands, the segments lie in this track. */
const levelBar = drawing(270, 54, (painter) =>
  [
    `<rect x="25" y="9" width="244" height="36" rx="18" fill="${palette.haiti}" fill-opacity="0.3" stroke="#fff" stroke-opacity="0.25" stroke-width="1.5"/>`,
    medal(painter, 'white', { x: 27, y: 27, size: 26 }),
  ].join(''),
)

export const account: Pictures = {
  accountBackground: haze(375, 480, [
    [330, 60, 190, '#ff4fc4', 0.75],
    [20, 190, 170, '#00c6ff', 0.6],
    [190, 190, 150, '#e9d6ff', 0.45],
    [360, 330, 150, '#ff9a2a', 0.4],
  ]),
  levelProgressBar: inFolder('level-progress-bar', {
    levelBar,
    firstItem: drawing(19, 22, (p) => wedge(p, 'yellow', { x: 9.5, y: 11, size: 11 })),
    arrow: icon('caret-double-right', 16, white),
    hexagon: drawing(48, 54, (p) => hexagon(p, 'pink', { x: 24, y: 27, size: 26.5 })),
  }),
  checkOk: seal(palette.softBlue, 'seal-check'),
  notVerified: seal(palette.wistful, 'seal-question'),
  ...inFolder('badges', {
    badgePlaceholder: emptyBadge('plus'),
    badgeEmpty: emptyBadge('star'),
  }),
  levelBg: drawing(150, 150, (p) => medal(p, 'violet', { x: 75, y: 75, size: 69 })),
  xpIcon: object('high-voltage', 16),
  tovraCoin: drawing(16, 16, (p) => coin(p, { x: 8, y: 8, size: 7.8 })),
  tovraLogo: drawing(70, 45, (p) => softMark(p, 'violet', { x: 35, y: 23, size: 22 })),
  mediaAdd: drawing(
    36,
    36,
    () =>
      `<circle cx="18" cy="18" r="17" fill="${electricViolet}"/>${glyph('plus', { x: 18, y: 18, size: 20, colour: white })}`,
    { flat: true },
  ),
  trashCan: icon('trash', [19, 21], white, { size: 22 }),
  checkboxEmpty: checkbox(false),
  checkboxFilled: checkbox(true),
  pauseIco: drawing(80, 80, (p) => button(p, 'violet', 'pause', { x: 40, y: 40, size: 38 })),
  grabCoinsBackground: freeCoins,
  grabCoinsModalBackground: freeCoins,
  selfieExample: drawing(
    166,
    246,
    (p) =>
      `<rect width="166" height="246" fill="${p.verticalGradient([palette.linkWater, palette.teal], 0, 246)}"/>${emoji('woman-raising-hand', { x: 82, y: 159, size: 200 })}`,
  ),
  lights5: lights(64, 34, [3, 24, 10, 4, 61, 4], 5, 2),
  lights6: lights(64, 34, [3, 22, 50, 28, 61, 4], 5),
  boostInappIcon: notice(() => spotlight({ x: 22, y: 22, size: 20 })),
  invitesInappIcon: notice((p) => message(p, { x: 22, y: 22, size: 19 })),
  likeInappIcon: notice((p) => like(p, { x: 22, y: 23, size: 16 })),
  superlikeInappIcon: notice((p) => superlike(p, { x: 22, y: 23, size: 15 })),
  emailOkInappIcon: notice(letter('green', 'check')),
  emailErrorInappIcon: notice(letter('pink', 'x')),
  starOutline: icon('star', 28, white),
  pushPromptEmblem: drawing(
    110,
    96,
    (p) => softMark(p, 'violet', { x: 55, y: 48, size: 47 }) + star(p, 'yellow', { x: 98, y: 16, size: 11, tilt: 12 }),
  ),
}

/** The mark stands in for pictures that are named but shown nowhere. */
const spare = drawing(64, 64, () => mark(electricViolet, { x: 32, y: 32, size: 28 }), { flat: true, file: 'spare' })
const names = [
  ...['totemShadow', 'defaultAvatarSquare', 'accountTotemBackground', 'likeButton', 'likeButtonFilled'],
  ...[
    'superlikeButton',
    'superlikeButtonFilled',
    'chatButton',
    'checkAdd',
    'unavailable',
    'plusIcon',
    'placeholderShapes',
  ],
  ...[
    'invitesIconNew',
    'superlikesIconNew',
    'contentPlaceholder',
    'chatsListPlaceholder',
    'disclosureIcon',
    'keyboardIcon',
  ],
  ...[
    'giphyIcon',
    'linkIcon',
    'twoSidedArrow',
    'totemPlaceholder',
    'arrowWithRect',
    'hiddentTotemPlaceholder',
    'threeArrows',
  ],
  ...['gearIcon', 'messageRead', 'messageSent', 'lockWithBg', 'flipIcon', 'notVerified2', 'sold', 'updateGifts'],
  ...[
    'valentinesGradientHeart',
    'valentinesSuperlikeGift',
    'valentinesInviteGift',
    'valentinesBoostGift',
    'valentinesCoinsGift',
  ],
  ...[
    'valentinesCoinsGiftLarge',
    'icebreakerIcon',
    'textStickers',
    'textStickersActive',
    'pigeonStickers',
    'pigeonStickersActive',
  ],
  ...['totemCustomizationUnityTopBlurredGradient', 'boostsIcon', 'superlikesIcon', 'ivitesIcon'],
]
export const notShown: Pictures = Object.fromEntries(names.map((name) => [name, spare]))
