import { animatedStickers } from './animated-stickers'

/** The emoji of the stickers that aren't animated, by the names of the pack and the sticker. */
export const stickerPacks = {
  rainbow: {
    hi: 'waving-hand',
    rainbow: 'rainbow',
    unicorn: 'unicorn',
    sunny: 'sun-with-face',
    hugs: 'hugging-face',
    butterfly: 'butterfly',
    lollipop: 'lollipop',
    party: 'party-popper',
    flower: 'hibiscus',
    balloon: 'balloon',
  },
  cartoon: {
    alien: 'alien-monster',
    ghost: 'ghost',
    robot: 'robot',
    dino: 'sauropod',
    fox: 'fox',
    frog: 'frog',
    octopus: 'octopus',
    sloth: 'sloth',
    panda: 'panda',
    otter: 'otter',
  },
  mems: {
    'so-funny': 'rolling-on-the-floor-laughing',
    melting: 'melting-face',
    'mind-blown': 'exploding-head',
    popcorn: 'popcorn',
    facepalm: 'person-facepalming',
    shrug: 'person-shrugging',
    'not-listening': 'hear-no-evil-monkey',
    clown: 'clown-face',
    statue: 'moai',
    'this-is-fine': 'dog-face',
  },
  pride: {
    flag: 'rainbow-flag',
    'trans-flag': 'transgender-flag',
    'heart-hands': 'heart-hands',
    love: 'smiling-face-with-hearts',
    hearts: 'two-hearts',
    sparkles: 'sparkles',
    dance: 'mirror-ball',
    peacock: 'peacock',
  },
  text: {
    hundred: 'hundred-points',
    cool: 'cool-button',
    ok: 'ok-button',
    new: 'new-button',
    soon: 'soon-arrow',
    sleepy: 'zzz',
    sos: 'sos-button',
    top: 'top-arrow',
  },
  pigeon: {
    pigeon: 'dove',
    message: 'love-letter',
    bird: 'bird',
    chick: 'front-facing-baby-chick',
    hatching: 'hatching-chick',
    egg: 'egg',
    nest: 'nest-with-eggs',
    feather: 'feather',
  },
} as const

/** The file names of the stickers in each pack. The animated stickers come first. */
export const stickersConfig = Object.fromEntries(
  Object.entries(stickerPacks).map(([pack, pictured]) => [
    pack,
    [
      ...Object.keys(animatedStickers)
        .filter((path) => path.startsWith(`${pack}/`))
        .map((path) => path.slice(pack.length + 1)),
      ...Object.keys(pictured).map((name) => `${name}.png`),
    ],
  ]),
)
