import { drawTotem } from '../creatures/draw-totem'
import { type SpeciesId, totemSpecies } from '../creatures/species'
import {
  createAnimatedLottieValue,
  createChangingFill,
  createEllipse,
  createLottieAnimation,
  createPictureAsset,
  createPictureLayer,
  createShapeLayer,
  createStaticLottieValue,
  createStroke,
  createTrimmedPath,
} from './lottie'
import { renderEmbeddedPicture } from './pictures'

const SIDE = 480
const DISC = 300
const SHADOW = 250
const TURN = 12 // for how many frames each totem is visible

const COLOURS = ['#883fff', '#fe0296', '#577af7', '#fe8210']

/** Draws the shape of a totem in white. */
const drawUnknown = (id: SpeciesId) => {
  const creature = drawTotem({ species: id, crop: 'cutout' }).replace('<svg ', '<svg width="400" height="400" ')
  const white = '<filter id="white"><feColorMatrix values="0 0 0 0 1  0 0 0 0 1  0 0 0 0 1  0 0 0 1 0"/></filter>'
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400">${white}<g filter="url(#white)">${creature}</g></svg>`
}

/** The loading animation before the result of the quiz. It shows the white shapes of all totems, one after another. */
export const createQuizResultAnimation = async () => {
  const ids = Object.keys(totemSpecies) as SpeciesId[]
  const length = ids.length * TURN
  const centre = createStaticLottieValue(SIDE / 2, SIDE / 2)
  const assets = await Promise.all(
    ids.map(async (id) =>
      createPictureAsset(id, await renderEmbeddedPicture(drawUnknown(id), SHADOW, SHADOW, { colours: 4 })),
    ),
  )
  return createLottieAnimation({ name: 'results', version: '5.5.7', rate: 30, length, size: [SIDE, SIDE] }, assets, [
    ...ids.map((id, i) => {
      const start = i * TURN
      return createPictureLayer(id, {
        name: id,
        from: start,
        until: start + TURN,
        position: centre,
        anchor: createStaticLottieValue(SHADOW / 2, SHADOW / 2),
        scale: createAnimatedLottieValue([
          { at: start, value: [60, 60], ease: 'out' },
          { at: start + 5, value: [108, 108] },
          { at: start + 9, value: [100, 100] },
          { at: start + TURN, value: [97, 97] },
        ]),
      })
    }),
    createShapeLayer(
      [
        createEllipse([0, 0], [410, 410]),
        createTrimmedPath(createStaticLottieValue(0), createStaticLottieValue(28)),
        createStroke('#883fff', 18),
      ],
      {
        name: 'runner',
        position: centre,
        turn: createAnimatedLottieValue([
          { at: 0, value: [0], ease: 'linear' },
          { at: length, value: [360 * 4] },
        ]),
      },
    ),
    createShapeLayer([createEllipse([0, 0], [410, 410]), createStroke('#e1ceff', 18)], {
      name: 'track',
      position: centre,
    }),
    createShapeLayer(
      [
        createEllipse([0, 0], [DISC, DISC]),
        createChangingFill(
          ids.map((_, i) => COLOURS[i % COLOURS.length] ?? ''),
          TURN,
        ),
      ],
      {
        name: 'disc',
        position: centre,
      },
    ),
  ])
}
