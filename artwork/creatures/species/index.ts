import type { Species } from './base'
import { duchu } from './duchu'
import { emion } from './emion'
import { eniA } from './eni-a'
import { exEl } from './ex-el'
import { isum } from './isum'
import { joouz } from './joouz'
import { kittysu } from './kittysu'
import { lachin } from './lachin'
import { lally } from './lally'
import { lighy } from './lighy'
import { slolu } from './slolu'
import { woffy } from './woffy'

export const species = {
  lally,
  kittysu,
  'eni-a': eniA,
  slolu,
  duchu,
  emion,
  lachin,
  'ex-el': exEl,
  woffy,
  lighy,
  isum,
  joouz,
} satisfies Record<string, Species>

export type SpeciesId = keyof typeof species
