import type {
  TotemCustomizationCategory,
  TotemCustomizationCategorySingular,
  TotemProgressType,
  TotemTemperature,
  TotemType,
} from '@/core/enums'
import {
  answerOf,
  answerOrNothing,
  filledAnswerOf,
  flag,
  key,
  listOf,
  number,
  optional,
  or,
  recordOf,
  someOf,
  tableOf,
  text,
  wholeListOf,
  word,
} from '@/core/utilities/reading'

export interface TotemSkin {
  id: string
  image: string
  paid: boolean
  category: string
  /** The 3D view knows the skin by it. */
  name: string
  description: string
}

const totemSkin = recordOf<TotemSkin>({
  id: key,
  image: or('', text),
  paid: or(true, flag),
  category: or('', text),
  name: or('', text),
  description: or('', text),
})

export interface TotemKind {
  id: TotemType
  name: string
  image: string
  description: string
  /** The kind that matches this one best. */
  preferredTotemId: TotemType
  defaultSkinName: string
  defaultSkinDescription: string
  availableSkins: TotemSkin[]
  /** Pairs of opposites, one after the other. */
  characteristics: { name: string; percents: number }[]
}

const totemKind = recordOf<TotemKind>({
  id: word(),
  name: or('', text),
  image: or('', text),
  description: or('', text),
  preferredTotemId: word(),
  defaultSkinName: or('', text),
  defaultSkinDescription: or('', text),
  availableSkins: someOf(totemSkin),
  characteristics: or([], wholeListOf(recordOf({ name: text, percents: number }))),
})

/** A picture, and where the item looks different on them one for each kind of totem. */
interface Pictured {
  image: string
  images?: Partial<Record<string, string>>
}

const pictured = { image: or('', text), images: optional(tableOf(text)) }

/** A part of a totem's outfit, or its room. */
export interface CustomizationConfigItem extends Pictured {
  id: string
  category: TotemCustomizationCategory
  name: string
  description?: string
  /** Who doesn't own it can't wear it. */
  paid: boolean
}

const customizationItem = recordOf<CustomizationConfigItem>({
  ...pictured,
  id: key,
  category: word(),
  name: or('', text),
  description: optional(text),
  paid: or(true, flag),
})

/** A ready-made look of up to three items. */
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
  id: key,
  accessoryId: or(null, text),
  skinToneId: or(null, text),
  eyeId: or(null, text),
  name: or('', text),
  description: or('', text),
  paid: or(true, flag),
})

export interface TotemsConfig {
  totems: TotemKind[]
  customization?: { outfits: CustomizationConfigItem[]; newSkins: NewSkinConfig[] }
}

export const parseTotemsConfig = answerOf<TotemsConfig>({
  totems: listOf(totemKind),
  customization: optional(recordOf({ outfits: someOf(customizationItem), newSkins: someOf(newSkin) })),
})

export interface TotemStateConfig {
  type: TotemProgressType
  max: number
  temperature: { name: TotemTemperature; minValue: number }[]
}

export const parseTotemStateConfig = recordOf<TotemStateConfig>({
  type: word(),
  max: number,
  temperature: someOf(recordOf({ name: word<TotemTemperature>(), minValue: number })),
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

/** Nobody has one before the quiz. */
export const parseUserTotem = answerOrNothing<Partial<UserTotem> & Pick<UserTotem, 'id'>>({
  id: word(),
  image: optional(text),
  availableSkins: optional(listOf(totemSkin)),
  skinId: optional(text),
  eyeId: optional(text),
  skinToneId: optional(text),
  accessoryId: optional(text),
  roomId: optional(text),
})

/** `types` names what an outfit changes; a new skin comes with the whole look instead. */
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

const owned = someOf(recordOf<OwnedOutfit>({ id: key, type: or('', text), available: or(false, flag) }))

export const parseTotemOutfits = filledAnswerOf<TotemOutfits>({
  eyes: owned,
  skinTones: owned,
  accessories: owned,
  rooms: owned,
  skins: owned,
  newSkins: owned,
})

export type TotemState = Record<TotemProgressType, number>

export const totemStateFieldParsers = {
  appetite: optional(number),
  communication: optional(number),
  leisure: optional(number),
}
export const parseTotemState = answerOrNothing<Partial<TotemState>>(totemStateFieldParsers)

export interface TotemFriendship {
  level: number
  value: number
  userId: string
  levelPrevious: number
  /** Missing at the top level. */
  nextLevelTime?: string
}

export const parseTotemFriendship = answerOrNothing<Partial<TotemFriendship> & Pick<TotemFriendship, 'level'>>({
  level: number,
  value: optional(number),
  userId: optional(text),
  levelPrevious: optional(number),
  nextLevelTime: optional(text),
})
