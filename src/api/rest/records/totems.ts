import type {
  TotemCustomizationCategory,
  TotemCustomizationCategorySingular,
  TotemProgressType,
  TotemTemperature,
  TotemType,
} from '@/core/enums'
import {
  dictionaryOf,
  enumParser,
  listOf,
  listOrEmpty,
  nonEmptyResponseParser,
  optional,
  parseBoolean,
  parseNonEmptyString,
  parseNumber,
  parseString,
  recordOf,
  responseOrUndefinedParser,
  responseParser,
  strictListOf,
  withDefault,
} from '@/core/utilities/parsing'

export interface TotemSkin {
  id: string
  image: string
  paid: boolean
  category: string
  /** The skin's name, which users see. The 3D view also finds the skin by this name. */
  name: string
  description: string
}

const totemSkin = recordOf<TotemSkin>({
  id: parseNonEmptyString,
  image: withDefault('', parseString),
  paid: withDefault(true, parseBoolean),
  category: withDefault('', parseString),
  name: withDefault('', parseString),
  description: withDefault('', parseString),
})

export interface TotemKind {
  id: TotemType
  name: string
  image: string
  description: string
  /** The kind of totem that matches this kind best. */
  preferredTotemId: TotemType
  defaultSkinName: string
  defaultSkinDescription: string
  availableSkins: TotemSkin[]
  /**
   * Pairs of opposites, such as "extravert" and "introvert". In the list, the second follows directly after the first.
   */
  characteristics: { name: string; percents: number }[]
}

const totemKind = recordOf<TotemKind>({
  id: enumParser(),
  name: withDefault('', parseString),
  image: withDefault('', parseString),
  description: withDefault('', parseString),
  preferredTotemId: enumParser(),
  defaultSkinName: withDefault('', parseString),
  defaultSkinDescription: withDefault('', parseString),
  availableSkins: listOrEmpty(totemSkin),
  characteristics: withDefault([], strictListOf(recordOf({ name: parseString, percents: parseNumber }))),
})

/** The pictures of an item. If the item looks different on each kind of totem, `images` has a picture for each kind. */
interface Pictured {
  image: string
  images?: Partial<Record<string, string>>
}

const pictured = { image: withDefault('', parseString), images: optional(dictionaryOf(parseString)) }

/** A single piece of a totem's outfit, such as a hat, or a room for the totem. */
export interface CustomizationConfigItem extends Pictured {
  id: string
  category: TotemCustomizationCategory
  name: string
  description?: string
  /** Whether the user needs to own the item before the totem can wear it. */
  paid: boolean
}

const customizationItem = recordOf<CustomizationConfigItem>({
  ...pictured,
  id: parseNonEmptyString,
  category: enumParser(),
  name: withDefault('', parseString),
  description: optional(parseString),
  paid: withDefault(true, parseBoolean),
})

/** A ready-made outfit of up to three items. */
export interface NewSkinConfig extends Pictured {
  id: string
  accessoryId?: string | null
  skinToneId?: string | null
  eyeId?: string | null
  name: string
  description: string
  paid: boolean
}

const newSkin = recordOf<NewSkinConfig>({
  ...pictured,
  id: parseNonEmptyString,
  accessoryId: withDefault(null, parseString),
  skinToneId: withDefault(null, parseString),
  eyeId: withDefault(null, parseString),
  name: withDefault('', parseString),
  description: withDefault('', parseString),
  paid: withDefault(true, parseBoolean),
})

export interface TotemsConfig {
  totems: TotemKind[]
  customization?: { outfits: CustomizationConfigItem[]; newSkins: NewSkinConfig[] }
}

export const parseTotemsConfig = responseParser<TotemsConfig>({
  totems: listOf(totemKind),
  customization: optional(recordOf({ outfits: listOrEmpty(customizationItem), newSkins: listOrEmpty(newSkin) })),
})

export interface TotemStateConfig {
  type: TotemProgressType
  max: number
  temperature: { name: TotemTemperature; minValue: number }[]
}

export const parseTotemStateConfig = recordOf<TotemStateConfig>({
  type: enumParser(),
  max: parseNumber,
  temperature: listOrEmpty(recordOf({ name: enumParser<TotemTemperature>(), minValue: parseNumber })),
})

interface TotemLook {
  skinId: string | null
  eyeId: string | null
  skinToneId: string | null
  accessoryId: string | null
  roomId: string | null
}

export interface UserTotem extends TotemLook {
  id: TotemType
  image: string
  availableSkins: TotemSkin[]
}

/** Parses the user's totem. Undefined before the registration quiz. */
export const parseUserTotem = responseOrUndefinedParser<Partial<UserTotem> & Pick<UserTotem, 'id'>>({
  id: enumParser(),
  image: optional(parseString),
  availableSkins: optional(listOf(totemSkin)),
  skinId: optional(parseString),
  eyeId: optional(parseString),
  skinToneId: optional(parseString),
  accessoryId: optional(parseString),
  roomId: optional(parseString),
})

/**
 * A change of the totem's look. If only single pieces of the outfit change, `types` lists them. If the skin (the
 * complete look) changes, `types` is undefined.
 */
export interface TotemLookChange extends Partial<TotemLook> {
  totemId: TotemType
  types?: TotemCustomizationCategorySingular[]
}

interface OwnedOutfit {
  id: string
  type: string
  available: boolean
}

export type TotemOutfits = Record<'eyes' | 'skinTones' | 'accessories' | 'rooms' | 'skins' | 'newSkins', OwnedOutfit[]>

const owned = listOrEmpty(
  recordOf<OwnedOutfit>({
    id: parseNonEmptyString,
    type: withDefault('', parseString),
    available: withDefault(false, parseBoolean),
  }),
)

export const parseTotemOutfits = nonEmptyResponseParser<TotemOutfits>({
  eyes: owned,
  skinTones: owned,
  accessories: owned,
  rooms: owned,
  skins: owned,
  newSkins: owned,
})

export type TotemState = Record<TotemProgressType, number>

export const totemStateFieldParsers = {
  appetite: optional(parseNumber),
  communication: optional(parseNumber),
  leisure: optional(parseNumber),
}
export const parseTotemState = responseOrUndefinedParser<Partial<TotemState>>(totemStateFieldParsers)

export interface TotemFriendship {
  level: number
  value: number
  userId: string
  levelPrevious: number
  /** The end of the countdown to the next friendship level. Undefined at the highest level. */
  nextLevelTime?: string
}

export const parseTotemFriendship = responseOrUndefinedParser<
  Partial<TotemFriendship> & Pick<TotemFriendship, 'level'>
>({
  level: parseNumber,
  value: optional(parseNumber),
  userId: optional(parseString),
  levelPrevious: optional(parseNumber),
  nextLevelTime: optional(parseString),
})
