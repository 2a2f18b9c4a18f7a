/*
 * Draws a mouth centred on x 200 at a given height. Each shape has a function that takes y and
 * returns SVG text, and the record type demands an entry for each MouthShape.
 */
import { getOvalPath } from './paths'
import type { MouthShape } from './species/base'

const INK = '#2a1148'

const curve = (path: string) =>
  `<path d="${path}" fill="none" stroke="${INK}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`

const mouths: Record<MouthShape, (y: number) => string> = {
  none: () => '',
  smile: (y) => curve(`M184,${y} Q200,${y + 15} 216,${y}`),
  small: (y) => curve(`M190,${y} Q200,${y + 10} 210,${y}`),
  cat: (y) =>
    curve(
      `M182,${y + 3} Q184,${y + 12} 192,${y + 11} Q200,${y + 10} 200,${y} Q200,${y + 10} 208,${y + 11} Q216,${y + 12} 218,${y + 3}`,
    ),
  open: (y) =>
    `<path d="M184,${y - 3} Q200,${y + 3} 216,${y - 3} Q216,${y + 20} 200,${y + 20} Q184,${y + 20} 184,${y - 3}Z" fill="${INK}"/><path d="${getOvalPath(200, y + 15, 9, 5)}" fill="#ff7d9c"/>`,
  // The tooth comes first, so the line of the lips covers its upper edge.
  fang: (y) =>
    `<path d="M209,${y + 5} L216,${y + 1} L217,${y + 13} Q211,${y + 12} 209,${y + 5}Z" fill="#fff"/>${curve(`M176,${y - 2} Q200,${y + 17} 224,${y - 2}`)}`,
}

/**
 * The default also applies when a species sets no mouthY.
 */
export const drawMouth = (mouth: MouthShape, y = 224) => mouths[mouth](y)
