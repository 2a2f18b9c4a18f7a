import { drawTotem } from '../creatures/draw-totem'
import { type SpeciesId, species } from '../creatures/species'
import { animate, ellipse, fill, lottie, picture, pictureAsset, shapes, still, stroke, trim } from './lottie'
import { embed } from './pictures'

const SIDE = 480
const DISC = 300
const TURN = 12

const COLOURS = ['#883fff', '#fe0296', '#577af7']

/** A totem nobody knows yet: its shadow in a disc. */
const drawUnknown = (id: SpeciesId, colour: string) => {
  const silhouette = drawTotem({ species: id, crop: 'hidden' }).replace(
    '<svg ',
    '<svg x="22" y="34" width="256" height="256" ',
  )
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 300"><clipPath id="disc"><circle cx="150" cy="150" r="148"/></clipPath><circle cx="150" cy="150" r="148" fill="${colour}"/><g clip-path="url(#disc)" opacity="0.6">${silhouette}</g></svg>`
}

/** Runs through the shadows of all totems, as if the answer could be any of them. */
export const drawResultsLoader = async () => {
  const ids = Object.keys(species) as SpeciesId[]
  const length = ids.length * TURN
  const centre = still(SIDE / 2, SIDE / 2)
  const assets = await Promise.all(
    ids.map(async (id, i) =>
      pictureAsset(id, await embed(drawUnknown(id, COLOURS[i % COLOURS.length] ?? ''), DISC, DISC, 16)),
    ),
  )
  return lottie({ name: 'results', version: '5.5.7', rate: 30, length, size: [SIDE, SIDE] }, assets, [
    ...ids.map((id, i) => {
      const start = i * TURN
      return picture(id, {
        name: id,
        from: start,
        until: start + TURN,
        position: centre,
        anchor: still(DISC / 2, DISC / 2),
        scale: animate([
          { at: start, value: [78, 78], ease: 'out' },
          { at: start + 5, value: [106, 106] },
          { at: start + 9, value: [100, 100] },
          { at: start + TURN, value: [92, 92] },
        ]),
      })
    }),
    shapes([ellipse([0, 0], [410, 410]), trim(still(0), still(28)), stroke('#883fff', 18)], {
      name: 'runner',
      position: centre,
      turn: animate([
        { at: 0, value: [0], ease: 'linear' },
        { at: length, value: [360 * 4] },
      ]),
    }),
    shapes([ellipse([0, 0], [410, 410]), stroke('#e1ceff', 18)], { name: 'track', position: centre }),
    shapes([ellipse([0, 0], [DISC - 12, DISC - 12]), fill('#c49fff')], { name: 'ground', position: centre }),
  ])
}
