import type {
  TotemCustomizationCategory,
  TotemCustomizationCategorySingular,
  TotemProgressType,
  TotemTemperature,
  TotemType,
} from '@/core/enums'

export interface TotemSkin {
  id: string
  image: string
  paid: boolean
  category: string
  /** The 3D view knows the skin by it. */
  name: string
  description: string
}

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

/** A picture, and where the item looks different on them one for each kind of totem. */
interface Pictured {
  image: string
  images?: Partial<Record<string, string>>
}

/** A part of a totem's outfit, or its room. */
export interface CustomizationConfigItem extends Pictured {
  id: string
  category: TotemCustomizationCategory
  name: string
  description?: string
  /** Who doesn't own it can't wear it. */
  paid: boolean
}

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

export interface TotemsConfig {
  totems: TotemKind[]
  customization?: { outfits: CustomizationConfigItem[]; newSkins: NewSkinConfig[] }
}

export interface TotemStateConfig {
  type: TotemProgressType
  max: number
  temperature: { name: TotemTemperature; minValue: number }[]
}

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

/** `types` names what an outfit changes; a new skin comes with the whole look instead. */
export interface TotemChange extends Partial<TotemLook> {
  totemId: TotemType
  types?: TotemCustomizationCategorySingular[]
}

interface OwnedOutfit {
  id: string
  type: string
  available: boolean
}

export type TotemOutfits = Record<'eyes' | 'skinTones' | 'accessories' | 'rooms' | 'skins' | 'newSkins', OwnedOutfit[]>

export type TotemState = Record<TotemProgressType, number>

export interface TotemFriendship {
  level: number
  value: number
  userId: string
  levelPrevious: number
  /** Missing at the top level. */
  nextLevelTime?: string
}
