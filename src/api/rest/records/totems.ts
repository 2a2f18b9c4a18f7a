import type { TotemCustomizationCategorySingular, TotemProgressType, TotemTemperature, TotemType } from '@/core/enums'
import type { totemsConfig } from '@/resources/catalogues/totems-config'

export type TotemsConfig = ReturnType<typeof totemsConfig>
type TotemSkinConfig = TotemsConfig['totems'][number]['availableSkins'][number]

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
  availableSkins: TotemSkinConfig[]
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
