import { createPainter, type Painter } from '../creatures/painter'

export interface Picture {
  /** Size on the screen, in points. */
  width: number
  height: number
  svg: string
  /** Few flat colours: kept exact, which is also smaller. */
  flat?: boolean
  /** A soft background, which one density serves as well as three. */
  soft?: boolean
  folder?: string
  /** Name of the file, where several entries show the same picture. */
  file?: string
}

/** Pictures by name; a record within is read by a second name. */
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

/** Clouds of colour that fade into whatever lies behind them: x, y, radius, colour, strength. */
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
