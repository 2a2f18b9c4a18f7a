/*
 * Defines the pictures for the account area, and one shared picture for a list of names that need
 * no drawing of their own. Small helpers build the families that differ in a sign, a colour or a
 * state: seals, empty badges, checkboxes and notices. Their results go into `accountPictures`,
 * partly as direct entries and partly as a nested group. `unusedPictures` is built apart from
 * that, by mapping each name to the same picture object.
 */
import { palette } from '../../../src/resources/theme/palette'
import type { Painter } from '../../creatures/painter'
import { drawCoin, drawHexagon, drawStar, drawWedge, transformPath } from '../clay'
import {
  drawBoostIcon,
  drawLikeIcon,
  drawLogo,
  drawMedal,
  drawMessageIcon,
  drawRoundButton,
  drawShadedLogo,
  drawSuperlikeIcon,
  medalPath,
} from '../emblems'
import { freeCoinsPicture } from '../free-coins'
import { createEmojiPicture, createIconPicture, drawEmoji, drawIcon } from '../icons'
import { createBlurredBackground, createPicture, type Picture, type PicturesByName, putInFolder } from '../picture'
import { createColouredLampsPicture } from './contacts'

const { white, electricViolet } = palette

/**
 * The white disc is drawn first, so gaps inside the filled sign show white instead of the screen
 * behind the picture. Its radius of 6 is far smaller than the icon's size of 25, which keeps the
 * disc from showing around the seal.
 */
const seal = (colour: string, sign: string): Picture =>
  createPicture(
    22,
    22,
    () =>
      `<circle cx="11" cy="11" r="6" fill="#fff"/>${drawIcon(sign, { x: 11, y: 11, size: 25, colour, filled: true })}`,
    { flat: true },
  )

/**
 * Draws the empty place of a badge: a faint medal with a dashed edge and a sign in the middle. The
 * medal and the sign share the centre 61, 59.5, which is half of 122 by 119, so a new canvas size
 * needs a new centre in both.
 */
const emptyBadge = (sign: string) =>
  createPicture(122, 119, () => {
    // The path itself is moved and scaled, not the element, so the stroke and the dashes keep
    // their sizes in picture units. The round ends add 1.5 on both sides of a dash: a dash of 7
    // looks 10 long, and a gap of 8 looks 5 wide.
    const path = transformPath(medalPath, { x: 61, y: 59.5, size: 54 })
    return [
      `<path d="${path}" fill="${palette.mauve}" fill-opacity="0.28" stroke="${palette.mauve}" stroke-width="3" stroke-dasharray="7 8" stroke-linecap="round"/>`,
      drawIcon(sign, { x: 61, y: 59.5, size: 44, colour: palette.mauve }),
    ].join('')
  })

/**
 * Both states fill the same square, so the box does not jump when the user ticks it. A stroke lies
 * half outside its rectangle: the empty box starts at 3.1 - 1.1 = 2 and is 17.8 + 2.2 = 20 wide,
 * just like the filled one. A change to the stroke width must therefore change the position, the
 * size and the corner radius too.
 */
const checkbox = (filled: boolean) =>
  createPicture(
    24,
    24,
    () =>
      filled
        ? `<rect x="2" y="2" width="20" height="20" rx="6.5" fill="${electricViolet}"/>${drawIcon('check', { x: 12, y: 12, size: 15, colour: white })}`
        : `<rect x="3.1" y="3.1" width="17.8" height="17.8" rx="5.6" fill="#fff" stroke="${palette.wistful}" stroke-width="2.2"/>`,
    { flat: true },
  )

/**
 * Takes the colour and the sign first and returns a drawing function, which is the form that
 * `notice` expects. The button comes after the envelope in the string, so it covers the envelope's
 * lower right corner.
 */
const letter = (colour: 'green' | 'pink', sign: string) => (painter: Painter) =>
  drawEmoji('envelope', { x: 21, y: 16, size: 42 }) +
  drawRoundButton(painter, colour, sign, { x: 34, y: 28, size: 9.5 }, false)

/**
 * Gives the in-app notices one canvas of 44 by 44, so their drawings are centred near 22, 22. A
 * drawing that needs no shared definitions can ignore the painter, as the boost icon does.
 */
const notice = (draw: (painter: Painter) => string) => createPicture(44, 44, draw)

/** The background of the bar that shows the user's level. The parts of the bar are separate pictures. */
const levelBar = createPicture(270, 54, (painter) =>
  [
    `<rect x="25" y="9" width="244" height="36" rx="18" fill="${palette.haiti}" fill-opacity="0.3" stroke="#fff" stroke-opacity="0.25" stroke-width="1.5"/>`,
    drawMedal(painter, 'white', { x: 27, y: 27, size: 26 }),
  ].join(''),
)

/**
 * `putInFolder` is used in two ways here. The level bar's pictures stay nested under
 * `levelProgressBar`, while the badges are spread and become direct entries, where a repeated key
 * would replace the earlier picture. The two `grabCoins` backgrounds are the same object, so a
 * change to `freeCoinsPicture` alters both.
 */
export const accountPictures: PicturesByName = {
  accountBackground: createBlurredBackground(375, 480, [
    [330, 60, 190, '#ff4fc4', 0.75],
    [20, 190, 170, '#00c6ff', 0.6],
    [190, 190, 150, '#e9d6ff', 0.45],
    [360, 330, 150, '#ff9a2a', 0.4],
  ]),
  levelProgressBar: putInFolder('level-progress-bar', {
    levelBar,
    firstItem: createPicture(19, 22, (p) => drawWedge(p, 'yellow', { x: 9.5, y: 11, size: 11 })),
    arrow: createIconPicture('caret-double-right', 16, white),
    hexagon: createPicture(48, 54, (p) => drawHexagon(p, 'pink', { x: 24, y: 27, size: 26.5 })),
  }),
  checkOk: seal(palette.softBlue, 'seal-check'),
  notVerified: seal(palette.wistful, 'seal-question'),
  ...putInFolder('badges', {
    badgePlaceholder: emptyBadge('plus'),
    badgeEmpty: emptyBadge('star'),
  }),
  levelBg: createPicture(150, 150, (p) => drawMedal(p, 'violet', { x: 75, y: 75, size: 69 })),
  xpIcon: createEmojiPicture('high-voltage', 16),
  tovraCoin: createPicture(16, 16, (p) => drawCoin(p, { x: 8, y: 8, size: 7.8 })),
  tovraLogo: createPicture(70, 45, (p) => drawShadedLogo(p, 'violet', { x: 35, y: 23, size: 22 })),
  mediaAdd: createPicture(
    36,
    36,
    () =>
      `<circle cx="18" cy="18" r="17" fill="${electricViolet}"/>${drawIcon('plus', { x: 18, y: 18, size: 20, colour: white })}`,
    { flat: true },
  ),
  trashCan: createIconPicture('trash', [19, 21], white, { size: 22 }),
  checkboxEmpty: checkbox(false),
  checkboxFilled: checkbox(true),
  pauseIco: createPicture(80, 80, (p) => drawRoundButton(p, 'violet', 'pause', { x: 40, y: 40, size: 38 })),
  grabCoinsBackground: freeCoinsPicture,
  grabCoinsModalBackground: freeCoinsPicture,
  selfieExample: createPicture(
    166,
    246,
    (p) =>
      `<rect width="166" height="246" fill="${p.verticalGradient([palette.linkWater, palette.teal], 0, 246)}"/>${drawEmoji('woman-raising-hand', { x: 82, y: 159, size: 200 })}`,
  ),
  lights5: createColouredLampsPicture(64, 34, [3, 24, 10, 4, 61, 4], 5, 2),
  lights6: createColouredLampsPicture(64, 34, [3, 22, 50, 28, 61, 4], 5),
  boostInappIcon: notice(() => drawBoostIcon({ x: 22, y: 22, size: 20 })),
  invitesInappIcon: notice((p) => drawMessageIcon(p, { x: 22, y: 22, size: 19 })),
  likeInappIcon: notice((p) => drawLikeIcon(p, { x: 22, y: 23, size: 16 })),
  superlikeInappIcon: notice((p) => drawSuperlikeIcon(p, { x: 22, y: 23, size: 15 })),
  emailOkInappIcon: notice(letter('green', 'check')),
  emailErrorInappIcon: notice(letter('pink', 'x')),
  starOutline: createIconPicture('star', 28, white),
  pushPromptEmblem: createPicture(
    110,
    96,
    (p) =>
      drawShadedLogo(p, 'violet', { x: 55, y: 48, size: 47 }) +
      drawStar(p, 'yellow', { x: 98, y: 16, size: 11, tilt: 12 }),
  ),
}

/** A single picture for all image names that no screen uses. */
const spare = createPicture(64, 64, () => drawLogo(electricViolet, { x: 32, y: 32, size: 28 }), {
  flat: true,
  file: 'spare',
})
/**
 * The inner arrays only group the names, and the spreads join them into one flat list. Each string
 * becomes a key as it stands, so a changed letter means a different entry.
 */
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
/**
 * All entries refer to one object, so a change to `spare` reaches every name. A name listed twice
 * would still give one entry.
 */
export const unusedPictures: PicturesByName = Object.fromEntries(names.map((name) => [name, spare]))
