import { createArms, type Species } from './base'

const SHEET =
  'M200,226 C242,230 262,264 268,306 C272,330 286,344 280,356 C272,368 256,350 242,350 C226,350 222,368 204,368 C188,368 184,350 168,350 C152,350 142,366 124,360 C108,354 126,334 130,306 C136,264 158,230 200,226Z'

/** A small ghost without feet. The top of its head looks like a flame. */
export const emionSpecies: Species = {
  colours: ['#ffffff', '#efe6ff', '#b9a5ff'],
  iris: ['#4321a8', '#9d8bff'],
  torso: [{ path: SHEET, depth: 20 }],
  arms: createArms(
    'M142,270 C118,266 98,278 96,292 C96,306 114,310 128,306 C146,302 162,294 162,282 C162,274 152,271 142,270Z',
    { shadowOn: SHEET },
  ),
  head: [
    {
      path: 'M176,92 C182,66 204,64 210,42 C212,30 224,28 230,38 C240,58 230,80 226,92 C274,102 306,138 306,182 C306,236 262,266 200,266 C138,266 94,236 94,182 C94,136 128,102 176,92Z',
    },
  ],
  mouth: 'open',
  lean: -4,
  floats: true,
}
