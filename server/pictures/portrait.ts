import type { Options } from '@dicebear/micah'
import { loadEmojiPicture } from './assets'
import { emojiOnPhotos } from './emoji-in-use'
import { createSeededRandom } from './seeded-random'

const WIDTH = 720
const HEIGHT = 960
const FACE = 630

const skins = ['f9c9b6', 'f2b79b', 'd99a76', 'ac6651', '8a4b32', '77311d'] as const
const hairColors = ['2b1b17', '4a2c20', '7a4a2b', 'b5713a', 'e0b15e', '1c1c28', 'd8604a', '9287ff'] as const
const shirts = ['ff7a6b', 'f4d150', '6bd9e9', '9287ff', '7fc8a9', 'fc909f', 'ffeba4', 'ffffff'] as const
const skies = [
  ['#ffd3b0', '#ff9a8b'],
  ['#c9e9ff', '#86b9f5'],
  ['#e5d4ff', '#b59af0'],
  ['#d5f5e0', '#86cfae'],
  ['#fff0c2', '#ffc66e'],
  ['#ffd9ea', '#f797be'],
] as const

/** Returns the features of a person's face. They are the same on all pictures of this person. */
const faceOf = (personId: string, pronoun: string): Options => {
  const { pick, number } = createSeededRandom(personId)
  const isShe = pronoun === 'she'
  const isHe = pronoun === 'he'
  const hairColor = pick(hairColors)
  return {
    baseColor: [pick(skins)],
    hair: [
      isShe
        ? pick(['full', 'full', 'pixie', 'dannyPhantom'])
        : isHe
          ? pick(['fonze', 'dougFunny', 'mrT', 'dannyPhantom', 'turban', 'mrClean'])
          : pick(['pixie', 'dannyPhantom', 'fonze', 'full']),
    ],
    hairColor: [hairColor],
    eyebrows: [isShe ? 'eyelashesUp' : 'up'],
    eyebrowsColor: ['2b1b17'],
    facialHair: [pick(['beard', 'scruff'])],
    facialHairColor: [hairColor],
    facialHairProbability: isHe && number() < 0.4 ? 100 : 0,
    earringsProbability: !isHe && number() < 0.6 ? 100 : 0,
    earringColor: ['f4d150'],
    glassesProbability: number() < 0.25 ? 100 : 0,
    glassesColor: ['2b1b17'],
    nose: [pick(['curve', 'pointed', 'tound'])],
    ears: ['attached'],
  }
}

/**
 * Draws an invented person, in place of a photo. The faces are from "Avatar Illustration System" by Micah Lanier, CC BY
 * 4.0.
 */
export const drawPortrait = async (personId: string, pronoun: string, baseName: string): Promise<Buffer> => {
  const [{ createAvatar }, style, { default: sharp }] = await Promise.all([
    import('@dicebear/core'),
    import('@dicebear/micah'),
    import('sharp'),
  ])
  const { pick, number } = createSeededRandom(baseName)
  const face = createAvatar(style, {
    ...faceOf(personId, pronoun),
    seed: baseName,
    eyes: [pick(['eyes', 'smiling', 'eyes'])],
    mouth: [pick(['smile', 'laughing', 'smirk', 'smile'])],
    shirt: [pick(['open', 'crew', 'collared'])],
    shirtColor: [pick(shirts)],
    size: FACE,
  }).toString()

  const [light, deep] = pick(skies)
  const sun = { x: 180 + number() * 720, y: 150 + number() * 120, size: 110 + number() * 60 }
  const scene = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 1080 1440">
    <defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient></defs>
    <rect width="100%" height="100%" fill="url(#sky)"/>
    <circle cx="${sun.x}" cy="${sun.y}" r="${sun.size}" fill="#fff" opacity=".45"/>
    <ellipse cx="${200 + number() * 200}" cy="1330" rx="700" ry="${260 + number() * 160}" fill="#fff" opacity=".22"/>
    <ellipse cx="${700 + number() * 200}" cy="1420" rx="760" ry="${260 + number() * 160}" fill="${deep}" opacity=".6"/>
  </svg>`

  const thing = await sharp(await loadEmojiPicture(pick(emojiOnPhotos)))
    .resize(165)
    .toBuffer()
  return sharp(Buffer.from(scene))
    .composite([
      { input: thing, left: Math.round(number() < 0.5 ? 155 : 400), top: 165 },
      { input: Buffer.from(face), left: (WIDTH - FACE) / 2, top: HEIGHT - FACE },
    ])
    .webp({ quality: 82, effort: 1 })
    .toBuffer()
}
