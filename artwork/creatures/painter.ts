import { CANVAS_SIZE } from './paths'

/** The colour of the shadows on shapes. The light comes from the upper left. */
const SHADE = '#7d4fd8'

export interface ShapeStyle {
  /** A colour, or a gradient from `define`. By default, the shape has the colours of the totem's skin. */
  fill?: string
  /** A transparent colour that makes this area of the skin lighter or darker. It replaces `fill`. */
  tint?: string
  tintOpacity?: number
  /** Blurs the edge of the tint. On dark skins, the tint is also weaker. Used for bellies and faces. */
  soft?: boolean
  /**
   * Makes this area of the skin darker, except on very dark skins. It replaces `fill`. Used for stripes, for example.
   */
  deepen?: boolean
  /** The width of the light and dark edges that make a shape look round. With 0, the shape looks flat. */
  depth?: number
  /** Two y coordinates. Between them, the shape changes from transparent to fully visible. */
  fade?: [from: number, to: number]
  /** The path of a shape behind this one. This shape's shadow falls on it. */
  shadowOn?: string
}

export interface SkinPaint {
  paint: string
  pattern?: string
  isDark?: boolean
}

export type Painter = ReturnType<typeof createPainter>

/**
 * Returns functions that draw the shapes of one SVG picture. They also collect the gradients and filters that the
 * picture needs.
 */
export const createPainter = () => {
  const definitions: string[] = []
  let count = 0
  let skin: SkinPaint = { paint: '#cccccc' }

  /**
   * Adds an SVG element that shapes can use, such as a gradient. Returns a reference to the element, such as
   * "url(#d0)".
   */
  const define = (element: (id: string) => string) => {
    const id = `d${count++}`
    definitions.push(element(id))
    return `url(#${id})`
  }

  const verticalGradient = (colours: string[], top = 0, bottom = CANVAS_SIZE) =>
    define((id) => {
      const stops = colours.map((colour, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${colour}"/>`)
      return `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="${top}" x2="0" y2="${bottom}">${stops.join('')}</linearGradient>`
    })

  const blur = (amount: number) =>
    define(
      (id) =>
        `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${amount}"/></filter>`,
    )

  const clip = (path: string) => define((id) => `<clipPath id="${id}"><path d="${path}"/></clipPath>`)

  const fadeIn = ([from, to]: [number, number]) =>
    define((id) => {
      const ramp = verticalGradient(['#000000', '#ffffff'], from, to)
      return `<mask id="${id}" maskUnits="userSpaceOnUse" x="0" y="0" width="${CANVAS_SIZE}" height="${CANVAS_SIZE}"><rect width="${CANVAS_SIZE}" height="${CANVAS_SIZE}" fill="${ramp}"/></mask>`
    })

  const puff = (
    path: string,
    { fill, tint, tintOpacity = 0.5, soft, deepen, depth = 16, fade, shadowOn }: ShapeStyle = {},
  ) => {
    const rim = (colours: string[], blend: string, shift: number) => {
      const strokes = colours.map(
        (colour, i) => `<path d="${path}" stroke="${colour}" stroke-opacity="${i ? 0.28 : 1}"/>`,
      )
      return `<g clip-path="${clip(path)}" style="mix-blend-mode:${blend}"><g transform="translate(${shift * 0.7} ${shift})" fill="none" stroke-width="${depth}" filter="${blur(depth * 0.5)}">${strokes.join('')}</g></g>`
    }
    const feather = soft ? `filter="${blur(2.5)}"` : ''
    const strength = soft && skin.isDark ? tintOpacity * 0.4 : tintOpacity
    const content = [
      shadowOn &&
        `<g clip-path="${clip(shadowOn)}" style="mix-blend-mode:multiply"><path d="${path}" transform="translate(3 ${depth * 0.6})" fill="${SHADE}" fill-opacity="0.42" filter="${blur(6)}"/></g>`,
      !tint && !deepen && `<path d="${path}" fill="${fill ?? skin.paint}"/>`,
      !tint && !deepen && !fill && skin.pattern && `<path d="${path}" fill="${skin.pattern}"/>`,
      tint && `<path d="${path}" fill="${tint}" fill-opacity="${strength}" ${feather}/>`,
      deepen && `<path d="${path}" fill="${skin.paint}" style="mix-blend-mode:multiply"/>`,
      deepen && `<path d="${path}" fill="${skin.paint}" fill-opacity="0.4" style="mix-blend-mode:multiply"/>`,
      deepen && skin.isDark && `<path d="${path}" fill="#ffffff" fill-opacity="0.12"/>`,
      depth && rim([fill ?? skin.paint, SHADE], 'multiply', -depth * 0.6),
      depth && rim(['#ffffff'], 'soft-light', depth * 0.55),
    ]
      .filter(Boolean)
      .join('')
    return fade ? `<g mask="${fadeIn(fade)}">${content}</g>` : content
  }

  /** Returns a filter that shows only the shape of a totem, in one dark colour. */
  const silhouette = () =>
    define(
      (id) =>
        `<filter id="${id}"><feColorMatrix values="0 0 0 0 0.16  0 0 0 0 0.06  0 0 0 0 0.36  0 0 0 1 0"/></filter>`,
    )

  return {
    define,
    silhouette,
    verticalGradient,
    blur,
    clip,
    puff,
    wear: (next: SkinPaint) => {
      skin = next
    },
    svg: (viewBox: string, content: string) =>
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}"><defs>${definitions.join('')}</defs>${content}</svg>`,
  }
}
