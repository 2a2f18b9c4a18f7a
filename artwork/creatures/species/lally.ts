import { getOvalPath, rotatePath } from '../paths'
import { addMirrorImages, BELLY_OUTLINE, createArms, createPaleTotemPart, createTorso, type Species } from './base'

const gill = (x: number, y: number, length: number, tilt: number) =>
  rotatePath(
    `M${x + 8},${y + 13} C${x - length * 0.5},${y + 20} ${x - length},${y + 12} ${x - length},${y} C${x - length},${y - 12} ${x - length * 0.5},${y - 18} ${x + 8},${y - 13}Z`,
    tilt,
    [x, y],
  )
const gills = [gill(120, 134, 62, 42), gill(104, 172, 70, 8), gill(112, 212, 54, -22)]
const FRILL = { fill: '#ff5c93', depth: 9 }

/** An axolotl, a kind of salamander. It has three gills on each side of its head. */
export const lallySpecies: Species = {
  colours: ['#ffd3e4', '#ffabcb', '#ff8db8'],
  iris: ['#5b2a9d', '#c67bff'],
  back: [
    {
      path: 'M252,330 C288,330 312,306 322,272 C330,252 352,248 364,264 C382,292 360,346 318,364 C292,374 262,374 240,366Z',
      ...FRILL,
    },
    { path: 'M236,334 C282,346 322,326 338,290 C342,278 354,280 354,292 C350,332 300,372 236,364Z' },
  ],
  torso: createTorso([createPaleTotemPart(BELLY_OUTLINE)]),
  arms: createArms(),
  crown: addMirrorImages(gills).map((path) => ({ path, ...FRILL })),
  head: [
    { path: 'M200,98 C270,98 318,136 318,188 C318,238 268,264 200,264 C132,264 82,238 82,188 C82,136 130,98 200,98Z' },
    { path: getOvalPath(152, 122, 9, 6, -24), fill: '#ff7fae', depth: 3 },
    { path: getOvalPath(172, 114, 5.5, 4, -20), fill: '#ff7fae', depth: 2 },
    { path: getOvalPath(244, 119, 7, 5, 22), fill: '#ff7fae', depth: 3 },
  ],
  mouth: 'smile',
  lean: -3,
  eyeGap: 62,
  eyeY: 184,
}
