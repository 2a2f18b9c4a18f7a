import { type Accessory, accessories } from './accessories'
import { drawEyes, type EyesId, isEyesId } from './eyes'
import { drawMouth } from './mouths'
import { createPainter, type Painter } from './painter'
import { oval, place, turn } from './shapes'
import { type SkinLook, skins, skinTones } from './skins'
import { type SpeciesId, species } from './species'
import type { Part, Species } from './species/base'

export interface TotemOptions {
  species: SpeciesId
  /** Ending of a skin's id, as "flames". */
  skin?: string
  /** Ids of worn items; an unknown one counts as nothing worn. */
  skinTone?: string
  eyes?: string
  accessory?: string
  pose?: 'stand' | 'wave'
  /** "cutout" is the body without its shadow on the ground, "hidden" the avatar as a silhouette. */
  crop?: 'body' | 'cutout' | 'avatar' | 'hidden'
}

const BODY = '0 0 400 400'
const HEAD = '56 26 288 288'
const SHOULDER: [number, number] = [156, 280]

const isDark = ([top = '#ffffff']: string[]) => Number.parseInt(top.slice(3, 5), 16) < 0x48

export const wearSkin = (painter: Painter, { colours, pattern }: SkinLook) =>
  painter.wear({
    paint: painter.verticalGradient(colours, 70, 376),
    pattern: pattern?.(painter),
    isDark: isDark(colours),
  })

export const paint = (painter: Painter, parts: Part[] = []) =>
  parts.map(({ path, ...puff }) => painter.puff(path, puff)).join('')

const wave = ([arm, ...others]: Part[]) =>
  arm ? [...others, { ...arm, path: place(turn(arm.path, 82, SHOULDER), [-16, 2]), shadowOn: undefined }] : []

const groundShadow = (painter: Painter, floats = false) =>
  `<path d="${oval(200, 379, floats ? 62 : 92, floats ? 8 : 11)}" fill="#2a0f5c" fill-opacity="0.26" filter="${painter.blur(5)}"/>`

const drawHead = (painter: Painter, kind: Species, worn: Accessory | undefined, eyes: EyesId) => {
  const { eyeY = 186, eyeGap: gap = 48, headTop = 90, cheeks = [gap + 28, eyeY + 35], iris, look } = kind
  const blush = [-1, 1].map(
    (side) =>
      `<path d="${oval(200 + side * cheeks[0], cheeks[1], 16, 10)}" fill="#ff7fa6" fill-opacity="0.55" filter="${painter.blur(3)}"/>`,
  )
  return [
    paint(painter, kind.crown),
    paint(painter, kind.head),
    ...blush,
    worn?.face
      ? paint(painter, worn.face(painter, { eyeY, gap }))
      : drawEyes(painter, eyes, { y: eyeY, gap, iris, look }),
    paint(painter, kind.snout),
    drawMouth(kind.mouth, kind.mouthY),
    `<g transform="translate(0 ${headTop - 90})">${paint(painter, worn?.hat?.(painter))}</g>`,
  ].join('')
}

/** One creature as an SVG text, 400 units square, on a transparent ground. */
export const drawTotem = ({ skin, skinTone, eyes = '', accessory, pose, crop = 'body', ...of }: TotemOptions) => {
  const painter = createPainter()
  const kind: Species = species[of.species]
  const worn = accessory ? accessories[accessory] : undefined
  wearSkin(painter, skinTones[skinTone ?? ''] ?? skins[skin ?? ''] ?? kind)

  const creature = [
    paint(painter, kind.back),
    paint(painter, worn?.back?.(painter)),
    paint(painter, kind.torso),
    paint(painter, worn?.feet?.(painter)),
    paint(painter, pose === 'wave' ? wave(kind.arms) : kind.arms),
    paint(painter, worn?.neck?.(painter)),
    `<g transform="rotate(${kind.lean ?? 0} 200 262)">${drawHead(painter, kind, worn, isEyesId(eyes) ? eyes : 'eyes-default')}</g>`,
    paint(painter, worn?.hand?.(painter)),
  ].join('')

  if (crop === 'hidden') return painter.svg(HEAD, `<g filter="${painter.silhouette()}">${creature}</g>`)
  if (crop === 'avatar') return painter.svg(HEAD, creature)
  if (crop === 'cutout') return painter.svg(BODY, creature)
  return painter.svg(BODY, groundShadow(painter, kind.floats) + creature)
}
