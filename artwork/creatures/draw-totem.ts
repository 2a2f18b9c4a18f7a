/*
 * Builds a totem as one SVG string by stacking part drawings from back to front. A fresh painter
 * is created for each picture and receives the skin before anything is drawn, because it writes
 * the current skin into each shape at once. The parts come from the species and from the worn
 * accessory, whose missing slots draw nothing. The final call to the painter's svg comes last,
 * since it writes out the gradients, clips and filters that the earlier calls collected.
 */
import { type Accessory, accessories } from './accessories'
import { drawEyes, type EyeStyleId, isEyeStyleId } from './eyes'
import { drawMouth } from './mouths'
import { createPainter, type Painter } from './painter'
import { getOvalPath, movePath, rotatePath } from './paths'
import { type SkinLook, skins, skinTones } from './skins'
import { type SpeciesId, totemSpecies } from './species'
import type { Species, TotemPart } from './species/base'

export interface TotemOptions {
  species: SpeciesId
  /** The last part of a skin's id, such as "flames". */
  skin?: string
  /** The ids of the outfit items that the totem wears. Unknown ids have no effect. */
  skinTone?: string
  eyes?: string
  accessory?: string
  pose?: 'stand' | 'wave'
  /**
   * "avatar" shows the head and a part of the body, and "hidden" shows their dark shape. "cutout" shows the whole totem
   * without its shadow.
   */
  crop?: 'body' | 'cutout' | 'avatar' | 'hidden'
}

const BODY = '0 0 400 400'
/**
 * A square window from x 56 to 344, so it stays centred on x 200 like the head.
 */
const HEAD = '56 26 288 288'
const SHOULDER: [number, number] = [156, 280]

/**
 * Judges the first colour by its green channel alone, so colours must look like "#rrggbb". For
 * "#2a0f5c" the slice is "0f", or 15, which is below 72 and counts as dark. An empty list counts
 * as light.
 */
const isDark = ([top = '#ffffff']: string[]) => Number.parseInt(top.slice(3, 5), 16) < 0x48

/**
 * One gradient in drawing units serves all parts, so the colours run on from part to part instead
 * of restarting in each.
 */
export const applySkin = (painter: Painter, { colours, pattern }: SkinLook) =>
  painter.wear({
    paint: painter.verticalGradient(colours, 70, 376),
    pattern: pattern?.(painter),
    isDark: isDark(colours),
  })

export const drawTotemParts = (painter: Painter, parts: TotemPart[] = []) =>
  parts.map(({ path, ...puff }) => painter.puff(path, puff)).join('')

/**
 * Turns the first arm clockwise around the shoulder and puts it last, so it lies over the other
 * arms. A point at 156,330 turns to about 106.5,287 and then moves to 90.5,289. Without shadowOn,
 * the raised arm casts no shadow on the shape behind it.
 */
const wave = ([arm, ...others]: TotemPart[]) =>
  arm ? [...others, { ...arm, path: movePath(rotatePath(arm.path, 82, SHOULDER), [-16, 2]), shadowOn: undefined }] : []

const groundShadow = (painter: Painter, floats = false) =>
  `<path d="${getOvalPath(200, 379, floats ? 62 : 92, floats ? 8 : 11)}" fill="#2a0f5c" fill-opacity="0.26" filter="${painter.blur(5)}"/>`

const drawHead = (painter: Painter, kind: Species, worn: Accessory | undefined, eyes: EyeStyleId) => {
  // The default for cheeks uses eyeY and gap, so it has to follow them. With the defaults it is
  // [76, 221], which puts the blush at x 124 and x 276.
  const { eyeY = 186, eyeGap: gap = 48, headTop = 90, cheeks = [gap + 28, eyeY + 35], iris, look } = kind
  const blush = [-1, 1].map(
    (side) =>
      `<path d="${getOvalPath(200 + side * cheeks[0], cheeks[1], 16, 10)}" fill="#ff7fa6" fill-opacity="0.55" filter="${painter.blur(3)}"/>`,
  )
  // A face accessory replaces the eyes. Hats are drawn for a head top at y 90, so a headTop of 70
  // lifts them by 20.
  return [
    drawTotemParts(painter, kind.crown),
    drawTotemParts(painter, kind.head),
    ...blush,
    worn?.face
      ? drawTotemParts(painter, worn.face(painter, { eyeY, gap }))
      : drawEyes(painter, eyes, { y: eyeY, gap, iris, look }),
    drawTotemParts(painter, kind.snout),
    drawMouth(kind.mouth, kind.mouthY),
    `<g transform="translate(0 ${headTop - 90})">${drawTotemParts(painter, worn?.hat?.(painter))}</g>`,
  ].join('')
}

/** Returns a square SVG drawing of a totem. The background is transparent. */
export const drawTotem = ({ skin, skinTone, eyes = '', accessory, pose, crop = 'body', ...of }: TotemOptions) => {
  const painter = createPainter()
  const kind: Species = totemSpecies[of.species]
  const worn = accessory ? accessories[accessory] : undefined
  // A known skin tone wins over a skin, and the species' own look is the last choice.
  applySkin(painter, skinTones[skinTone ?? ''] ?? skins[skin ?? ''] ?? kind)

  const creature = [
    drawTotemParts(painter, kind.back),
    drawTotemParts(painter, worn?.back?.(painter)),
    drawTotemParts(painter, kind.torso),
    drawTotemParts(painter, worn?.feet?.(painter)),
    drawTotemParts(painter, pose === 'wave' ? wave(kind.arms) : kind.arms),
    drawTotemParts(painter, worn?.neck?.(painter)),
    `<g transform="rotate(${kind.lean ?? 0} 200 262)">${drawHead(painter, kind, worn, isEyeStyleId(eyes) ? eyes : 'eyes-default')}</g>`,
    drawTotemParts(painter, worn?.hand?.(painter)),
  ].join('')

  if (crop === 'hidden') return painter.svg(HEAD, `<g filter="${painter.silhouette()}">${creature}</g>`)
  if (crop === 'avatar') return painter.svg(HEAD, creature)
  if (crop === 'cutout') return painter.svg(BODY, creature)
  // The shadow comes first in the string, so the totem covers it.
  return painter.svg(BODY, groundShadow(painter, kind.floats) + creature)
}
