import { createPainter, type Painter } from '../creatures/painter'

export interface Picture {
  /** The size of the picture, in points. Screens can show the picture in another size. */
  width: number
  height: number
  svg: string
  /**
   * Whether the picture has only a few colours and no gradients. If so, lossless compression makes the file smaller.
   */
  flat?: boolean
  /** Whether the picture is blurred. If so, the file is rendered in only one resolution. */
  soft?: boolean
  folder?: string
  /** The name of the file. By default, it is the name of the picture with hyphens, such as "play-icon". */
  file?: string
}

/** Pictures by name. A value can also be a group of pictures. */
export type PicturesByName = Record<string, Picture | Record<string, Picture>>

type Options = Omit<Picture, 'width' | 'height' | 'svg'> & { view?: string }

export const createPicture = (
  width: number,
  height: number,
  draw: (painter: Painter) => string,
  { view = `0 0 ${width} ${height}`, ...options }: Options = {},
): Picture => {
  const painter = createPainter()
  const svg = painter.svg(view, draw(painter)).replace('<svg ', `<svg width="${width}" height="${height}" `)
  return { width, height, svg, ...options }
}

export const putInFolder = <T extends Record<string, Picture>>(folder: string, pictures: T): T =>
  Object.fromEntries(Object.entries(pictures).map(([name, picture]) => [name, { ...picture, folder }])) as T

/** A round spot with a soft edge: x, y, radius, colour, and the opacity of its centre. */
type Cloud = [number, number, number, string, number]

export const createBlurredBackground = (width: number, height: number, clouds: Cloud[]) =>
  createPicture(
    width,
    height,
    (painter) =>
      clouds
        .map(([x, y, radius, colour, strength]) => {
          const stop = (offset: number, share: number) =>
            `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${strength * share}"/>`
          const fade = painter.define(
            (id) =>
              `<radialGradient id="${id}">${stop(0, 1)}${stop(0.25, 0.84)}${stop(0.5, 0.46)}${stop(0.75, 0.13)}${stop(1, 0)}</radialGradient>`,
          )
          return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fade}"/>`
        })
        .join(''),
    { soft: true },
  )
