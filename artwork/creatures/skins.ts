import {
  atomMotif,
  batMotif,
  blobMotif,
  boneMotif,
  bubbleMotif,
  citrusMotif,
  clockMotif,
  createFishScalePattern,
  createMotifPattern,
  createStripePattern,
  createTilePattern,
  createWavePattern,
  diamondMotif,
  dotMotif,
  flamePattern,
  flowerMotif,
  heartMotif,
  moonMotif,
  rainbowMotif,
  type SkinPattern,
  sparkleMotif,
  starMotif,
  tattooMotifs,
  treeMotif,
} from './motifs'

export interface SkinLook {
  /** The colours of the totem's body, from top to bottom. */
  colours: string[]
  pattern?: SkinPattern
}

const RAINBOW = ['#ff5470', '#ff9f3f', '#ffd84a', '#46d98a', '#45b3ff', '#a56bff']
const PASTEL = ['#ff9db0', '#ffd0a1', '#fff0a8', '#a9efc6', '#a8dcff', '#d3b5ff']

/** Looks that exist both as a skin and as a skin tone. */
const shared = {
  rainbowy: { colours: ['#ff6b84', '#ff6b84', '#ffb04f', '#ffe062', '#5fe0a0', '#55b9ff', '#a873ff'] },
  bubbly: { colours: ['#ffc1ec', '#a7c9ff', '#63e3e6'], pattern: createMotifPattern([bubbleMotif('#ffffff')]) },
  deroda: {
    colours: ['#ffd08a', '#ff9166', '#e0567c'],
    pattern: createWavePattern(['#ffe3b0', '#2fb3ac', '#fff4dc'], 19, -16),
  },
  radio: { colours: ['#2b2f52', '#232744', '#35505e'], pattern: createMotifPattern([atomMotif('#b9ff3c')], 1.05) },
  flames: { colours: ['#b81a3c', '#e0322c', '#ff5a22'], pattern: flamePattern },
  vampyrus: { colours: ['#41163f', '#7a1338', '#c31b3e'], pattern: createMotifPattern([batMotif('#1c0a22')], 1.05) },
} satisfies Record<string, SkinLook>

/** All skins. The key is the last part of the skin's id. */
export const skins: Record<string, SkinLook> = {
  'rainbow-glance': {
    colours: ['#ffffff', '#f7f1ff', '#e6ecff'],
    pattern: createStripePattern([...PASTEL, '#ffffff', '#ffffff', '#ffffff'], 19, -38),
  },
  'prideful-twinkles': {
    colours: ['#3a1f8f', '#5b2fc7', '#9a4de8'],
    pattern: createMotifPattern(RAINBOW.slice(0, 5).map(sparkleMotif)),
  },
  bubbly: shared.bubbly,
  rainbowy: shared.rainbowy,
  proudy: { colours: ['#ffffff', '#ffffff'], pattern: createStripePattern(RAINBOW, 23, 0) },
  deroda: shared.deroda,
  'radio-attractive': shared.radio,
  'red-zeppelin': {
    colours: ['#ff6a55', '#ea2f39', '#b3153a'],
    pattern: createStripePattern(['#ffffff00', '#ffffff00', '#ffcf5c', '#ffffff00', '#ffffff00', '#8f0f3180'], 13, 90),
  },
  flames: shared.flames,
  vampyrus: shared.vampyrus,
  'impulse-drinker': {
    colours: ['#ffd65a', '#ff8b3d', '#ff4f81'],
    pattern: createMotifPattern([citrusMotif('#ff8f1f'), bubbleMotif('#fff')]),
  },
  mirrorballed: {
    colours: ['#8d86b8', '#6d63a0', '#574a92'],
    pattern: createTilePattern(['#f4f1ff', '#c9c4e6', '#a49cd0', '#ffffff', '#b7e4ff', '#d9b8ff', '#ffc9e4']),
  },
  sleepyhead: {
    colours: ['#8fa2ff', '#5b6ee0', '#3a45ad'],
    pattern: createMotifPattern([moonMotif('#ffe58a'), sparkleMotif('#fff6cf')]),
  },
  '2-blessd': {
    colours: ['#fffdf2', '#fff0c2', '#ffd877'],
    pattern: createMotifPattern([starMotif('#ffb92e'), heartMotif('#ffffff')]),
  },
  'bone-idle': { colours: ['#4b4672', '#322d57', '#28234a'], pattern: createMotifPattern([boneMotif('#f3eeff')], 1.1) },
  proud: { colours: ['#fffdf8', '#fff3ea', '#ffe6ea'], pattern: createMotifPattern([rainbowMotif], 1.15) },
  technicolor: {
    colours: ['#ff5fa8', '#ff5fa8'],
    pattern: createWavePattern(['#35cfe8', '#ffe04a', '#ff5fa8'], 30, 24),
  },
  lilac: { colours: ['#f0dcff', '#cfa8ff', '#a97cf0'], pattern: createMotifPattern([dotMotif('#ffffff80', 5)]) },
  blackleg: { colours: ['#ff9a7a', '#ff6f6a', '#ff6f6a', '#3b2148', '#241336'] },
  amala: {
    colours: ['#ffd9c9', '#ef9f97', '#b6607f'],
    pattern: createMotifPattern([flowerMotif('#fff1ea', '#ffc44d')]),
  },
  mercury: { colours: ['#ffffff', '#b8c4d8', '#eef3fb', '#8f9dbb', '#d5deec'] },
  curacao: {
    colours: ['#5fe7ff', '#1f9dff', '#1a55e0'],
    pattern: createWavePattern(['#ffffff66', '#ffffff00'], 22, 0),
  },
  pearl: { colours: ['#ffffff', '#fdeaf5', '#dfe6ff', '#f7e3f6'] },
  'robo-sequin': {
    colours: ['#1f8f9c', '#2a6fae'],
    pattern: createFishScalePattern(['#4fe3d4', '#7f8bff', '#37b6e8', '#c37bff']),
  },
  azureus: { colours: ['#3fb4ff', '#1f7df0', '#1753c9'], pattern: createMotifPattern([blobMotif('#0f1f52')]) },
  'sapphire-pink': {
    colours: ['#3f63ff', '#8f6bff', '#ff8fd0'],
    pattern: createMotifPattern([diamondMotif('#ffffff99')]),
  },
  'venom-teal': {
    colours: ['#54f5cf', '#12b8a6', '#0b5f73'],
    pattern: createMotifPattern([blobMotif('#0a4a5c99'), dotMotif('#b6ff5e', 5)]),
  },
  'space-black': {
    colours: ['#3d3a5c', '#221f3d', '#15122b'],
    pattern: createMotifPattern([sparkleMotif('#ffffff'), dotMotif('#8fd3ff', 4)]),
  },
}

/**
 * All skin tones except "skinTones-default-skin". That one isn't needed here, because it keeps the totem's own colours.
 */
export const skinTones: Record<string, SkinLook> = {
  'skinTones-rainbowy': shared.rainbowy,
  'skinTones-bubbly': shared.bubbly,
  'skinTones-cosmo': {
    colours: ['#251a63', '#6a2bb5', '#e0559f'],
    pattern: createMotifPattern([sparkleMotif('#ffffff'), dotMotif('#ffd9f2', 4)]),
  },
  'skinTones-deroda': shared.deroda,
  'skinTones-radio': shared.radio,
  'skinTones-flames': shared.flames,
  'skinTones-vampyrus': shared.vampyrus,
  'skinTones-lagoon': {
    colours: ['#b6fff0', '#3fd6d0', '#148fb8'],
    pattern: createWavePattern(['#ffffff8c', '#ffffff00'], 20, 8),
  },
  'skinTones-daisy': {
    colours: ['#ffe97a', '#ffcf3d', '#ffad33'],
    pattern: createMotifPattern([flowerMotif('#ffffff', '#ff8a2b')]),
  },
  'skinTones-chamomile': {
    colours: ['#c5f08f', '#86d07a', '#4aa86c'],
    pattern: createMotifPattern([flowerMotif('#fffef2', '#ffd23d')], 0.9),
  },
  'skinTones-pinguinium': { colours: ['#5d78b5', '#344a86', '#f2f6ff', '#ffffff'] },
  'skinTones-lateness': {
    colours: ['#ffb3c7', '#e86a9c', '#9a3f9e'],
    pattern: createMotifPattern([clockMotif('#5a2377')]),
  },
  'skinTones-tattoo': {
    colours: ['#ffe0c7', '#f7bd9c', '#e0947f'],
    pattern: createMotifPattern(tattooMotifs('#3b3a78')),
  },
  'skinTones-louis': {
    colours: ['#b5774a', '#8a5030', '#6b3a2a'],
    pattern: createMotifPattern([diamondMotif('#ffd78a'), flowerMotif('#ffd78a', '#8a5030')], 0.85),
  },
  'skinTones-forest': {
    colours: ['#b8e8c8', '#63b98a', '#2d7d68'],
    pattern: createMotifPattern([treeMotif('#1f5f4e')]),
  },
  'skinTones-pink': { colours: ['#ffc3de', '#ff8fc0', '#f2619f'] },
}
