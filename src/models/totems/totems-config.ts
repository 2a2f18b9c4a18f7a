import type {
  CustomizationConfigItem,
  NewSkinConfig,
  TotemKind,
  TotemSkin,
  TotemStateConfig,
  TotemsConfig,
} from '@/api/rest/records'
import { TotemCustomizationCategory, type TotemProgressType } from '@/core/enums'

export type { CustomizationConfigItem, NewSkinConfig }
export type TotemProgressBarConfig = TotemStateConfig

type ById<T> = Partial<Record<string, T>>

/** A kind of totem, with its skins. */
export interface TotemConfig extends Omit<TotemKind, 'availableSkins'> {
  skins: ById<TotemSkin>
  skinsIds: string[]
}

/** A ready-made look with the items that it is made of. */
export interface NewSkin extends Omit<NewSkinConfig, 'accessoryId' | 'skinToneId' | 'eyeId'> {
  customizations: CustomizationConfigItem[]
}

export interface TotemCatalogue {
  totems: ById<TotemConfig>
  /** The ids of all kinds of totems, in the order in which screens list them. */
  totemIds: string[]
  customizations: Partial<Record<TotemCustomizationCategory, CustomizationConfigItem[]>>
  customizationsById: ById<CustomizationConfigItem>
  newSkins: NewSkinConfig[]
  newSkinsById: ById<NewSkin>
  /** The limits of the totem's needs, such as the appetite. Empty until the first fetch. */
  totemProgressBars: Partial<Record<TotemProgressType, TotemProgressBarConfig>>
}

const byId = <T extends { id: string }>(records: T[]): Record<string, T> =>
  Object.fromEntries(records.map((record) => [record.id, record]))

const adaptTotem = ({ availableSkins, ...kind }: TotemKind): TotemConfig => ({
  ...kind,
  skins: byId(availableSkins),
  skinsIds: availableSkins.map(({ id }) => id),
})

const byCategory = (items: CustomizationConfigItem[]): TotemCatalogue['customizations'] =>
  Object.fromEntries(
    Object.values(TotemCustomizationCategory).map((category) => [
      category,
      items.filter((item) => item.category === category),
    ]),
  )

export const totemNewSkinsByIdAdapter = (
  newSkins: NewSkinConfig[],
  customizationsById: ById<CustomizationConfigItem>,
): Record<string, NewSkin> =>
  byId(
    newSkins.map(({ accessoryId, skinToneId, eyeId, ...newSkin }) => ({
      ...newSkin,
      customizations: [accessoryId, skinToneId, eyeId].flatMap((id) => customizationsById[id ?? ''] ?? []),
    })),
  )

/**
 * Converts the server's configuration of totems. If the configuration has no outfits, the result has no fields for
 * outfits.
 */
export const toTotemCatalogue = ({ totems, customization }: TotemsConfig) => {
  const kinds = { totems: byId(totems.map(adaptTotem)), totemIds: totems.map(({ id }) => id) }
  if (!customization) return kinds
  const { outfits, newSkins } = customization
  const customizationsById = byId(outfits)
  return {
    ...kinds,
    customizations: byCategory(outfits),
    customizationsById,
    newSkins,
    newSkinsById: totemNewSkinsByIdAdapter(newSkins, customizationsById),
  }
}
