import type { Species } from './base'
import { duchuSpecies } from './duchu'
import { emionSpecies } from './emion'
import { eniASpecies } from './eni-a'
import { exElSpecies } from './ex-el'
import { isumSpecies } from './isum'
import { joouzSpecies } from './joouz'
import { kittysuSpecies } from './kittysu'
import { lachinSpecies } from './lachin'
import { lallySpecies } from './lally'
import { lighySpecies } from './lighy'
import { sloluSpecies } from './slolu'
import { woffySpecies } from './woffy'

export const totemSpecies = {
  lally: lallySpecies,
  kittysu: kittysuSpecies,
  'eni-a': eniASpecies,
  slolu: sloluSpecies,
  duchu: duchuSpecies,
  emion: emionSpecies,
  lachin: lachinSpecies,
  'ex-el': exElSpecies,
  woffy: woffySpecies,
  lighy: lighySpecies,
  isum: isumSpecies,
  joouz: joouzSpecies,
} satisfies Record<string, Species>

export type SpeciesId = keyof typeof totemSpecies
