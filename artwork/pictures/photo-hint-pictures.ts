import { createAvatar } from '@dicebear/core'
import * as micah from '@dicebear/micah'
import { getOvalPath } from '../creatures/paths'
import { type DrawingPosition, drawEmoji, placeDrawing } from './icons'
import { createPicture } from './picture'

type Face = Pick<micah.Options, 'baseColor' | 'hair' | 'hairColor' | 'shirtColor' | 'mouth' | 'facialHair'>

/**
 * Draws a person with the "Avatar Illustration System" by Micah Lanier, CC BY 4.0. The stand-in server uses the same
 * system.
 */
const person = ({ facialHair, ...face }: Face, place: DrawingPosition) => {
  const drawn = createAvatar(micah, {
    seed: 'hint',
    eyes: ['eyes'],
    eyebrows: ['up'],
    ears: ['attached'],
    nose: ['curve'],
    shirt: ['crew'],
    mouth: ['smile'],
    earringsProbability: 0,
    glassesProbability: 0,
    facialHair,
    facialHairColor: face.hairColor,
    facialHairProbability: facialHair ? 100 : 0,
    ...face,
  }).toString()
  return placeDrawing(
    place,
    360,
    drawn.replace(/<metadata.*<\/metadata>|<mask.*<\/mask>|<\/?svg[^>]*>| mask="[^"]*"/g, ''),
  )
}

const mia: Face = { baseColor: ['f2b79b'], hair: ['full'], hairColor: ['7a4a2b'], shirtColor: ['f4d150'] }
const sam: Face = { baseColor: ['8a4b32'], hair: ['fonze'], hairColor: ['2b1b17'], shirtColor: ['ff7a6b'] }
const kim: Face = { baseColor: ['f9c9b6'], hair: ['pixie'], hairColor: ['1c1c28'], shirtColor: ['6bd9e9'] }

const skies = {
  peach: ['#ffe0c4', '#ff9a8b'],
  sea: ['#d8f0ff', '#7fb4f7'],
  mint: ['#dcf7e6', '#7fcfa8'],
  lilac: ['#ece0ff', '#b194f2'],
}

const WIDTH = 84
const HEIGHT = 112

interface Snapshot {
  sky: keyof typeof skies
  scene: string
  effect?: (drawn: string) => string
}

/** A drawing that looks like a photo: people or a thing in front of the sky. */
const snapshot = ({ sky, scene, effect = (drawn) => drawn }: Snapshot, scale: number) =>
  createPicture(
    WIDTH * scale,
    Math.round(HEIGHT * scale),
    (painter) => {
      const hills =
        `<path d="${getOvalPath(18, 112, 58, 30)}" fill="#fff" fill-opacity="0.25"/>` +
        `<path d="${getOvalPath(70, 118, 60, 30)}" fill="${skies[sky][1]}" fill-opacity="0.7"/>`
      const ground = `<rect width="${WIDTH}" height="${HEIGHT}" fill="${painter.verticalGradient(skies[sky], 0, HEIGHT)}"/>`
      return effect(ground + hills + scene)
    },
    { view: `0 0 ${WIDTH} ${HEIGHT}` },
  )

const portrait = (face: Face) => person(face, { x: 42, y: 62, size: 100 })

const blurred = (drawn: string) =>
  `<filter id="blurred"><feGaussianBlur stdDeviation="2.6"/></filter><g filter="url(#blurred)" transform="translate(-13 -18) scale(1.3)">${drawn}</g>`
const dark = (drawn: string) => `${drawn}<rect width="100%" height="100%" fill="#0a1029" fill-opacity="0.78"/>`

const hints: Record<string, Snapshot[]> = {
  hint1: [
    { sky: 'peach', scene: portrait({ ...mia, mouth: ['laughing'] }) },
    { sky: 'sea', scene: portrait(mia) + drawEmoji('mobile-phone', { x: 48, y: 58, size: 50, turn: -8 }) },
    { sky: 'mint', scene: person(mia, { x: 44, y: 2, size: 222 }) },
    { sky: 'lilac', scene: person(mia, { x: 58, y: 97, size: 32 }) },
  ],
  hint2: [
    { sky: 'sea', scene: portrait({ ...sam, mouth: ['smirk'] }) },
    { sky: 'peach', scene: portrait(sam), effect: blurred },
    { sky: 'lilac', scene: person(sam, { x: 26, y: 66, size: 290 }) },
    { sky: 'mint', scene: portrait(sam), effect: dark },
  ],
  hint3: [
    { sky: 'lilac', scene: portrait(kim) },
    { sky: 'mint', scene: drawEmoji('guitar', { x: 42, y: 60, size: 76 }) },
    {
      sky: 'peach',
      scene: [
        person(sam, { x: 20, y: 78, size: 70 }),
        person(mia, { x: 64, y: 78, size: 70 }),
        person(kim, { x: 42, y: 86, size: 64 }),
      ].join(''),
    },
    { sky: 'sea', scene: drawEmoji('snow-capped-mountain', { x: 44, y: 66, size: 124 }) },
  ],
}

/** Example photos for the hints about profile photos. Each hint has one good example and three bad ones. */
export const photoHintPictures = Object.fromEntries(
  Object.entries(hints).flatMap(([hint, snapshots]) =>
    snapshots.map((each, index) => {
      const picture = snapshot(each, index === 0 ? 4 / 3 : 1)
      return [`${hint}Image${index + 1}`, { ...picture, folder: 'add-content', file: `${hint}-image${index + 1}` }]
    }),
  ),
)
