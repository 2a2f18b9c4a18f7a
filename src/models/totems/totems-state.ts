import type {
  CustomizationConfigItem,
  NewSkinConfig,
  TotemKind,
  TotemSkin,
  TotemStateConfig,
  TotemsConfig,
} from '@/api/rest/records'
import { configuredHost } from '@/core/configuration'
import { TotemCustomizationCategory, type TotemProgressType } from '@/core/enums'
import { LoadState } from '@/core/framework'
import { persisted, StorageKeys } from '@/core/storage'
import { totemsConfig } from '@/resources/catalogues/totems-config'

export type { CustomizationConfigItem, NewSkinConfig }
export type TotemProgressBarConfig = TotemStateConfig

type ById<T> = Partial<Record<string, T>>

/** A kind of totem. */
export interface TotemConfig extends Omit<TotemKind, 'availableSkins'> {
  skins: ById<TotemSkin>
  skinsIds: string[]
}

/** A ready-made look with the items that it is made of. */
export interface NewSkin extends Omit<NewSkinConfig, 'accessoryId' | 'skinToneId' | 'eyeId'> {
  customizations: CustomizationConfigItem[]
}

export interface TotemsState {
  totems: ById<TotemConfig>
  /** In the order in which the personalities are shown. */
  totemIds: string[]
  customizations: Partial<Record<TotemCustomizationCategory, CustomizationConfigItem[]>>
  customizationsById: ById<CustomizationConfigItem>
  newSkins: NewSkinConfig[]
  newSkinsById: ById<NewSkin>
  totemProgressBars: Partial<Record<TotemProgressType, TotemProgressBarConfig>>
  configLoadState: LoadState
  /** The last failure. */
  error?: string
}

const byId = <T extends { id: string }>(records: T[]): Record<string, T> =>
  Object.fromEntries(records.map((record) => [record.id, record]))

const adaptTotem = ({ availableSkins, ...kind }: TotemKind): TotemConfig => ({
  ...kind,
  skins: byId(availableSkins),
  skinsIds: availableSkins.map(({ id }) => id),
})

const byCategory = (items: CustomizationConfigItem[]): TotemsState['customizations'] =>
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

/** What a configuration says; without outfits, those held stay. */
export const catalogueOf = ({ totems, customization }: TotemsConfig) => {
  const catalogue = { totems: byId(totems.map(adaptTotem)), totemIds: totems.map(({ id }) => id) }
  if (!customization) return catalogue
  const { outfits, newSkins } = customization
  const customizationsById = byId(outfits)
  return {
    ...catalogue,
    customizations: byCategory(outfits),
    customizationsById,
    newSkins,
    newSkinsById: totemNewSkinsByIdAdapter(newSkins, customizationsById),
  }
}

const place = persisted<TotemsState>(StorageKeys.Totems)
export const { storeToPersistence } = place

/** The built-in catalogue serves until one has been read, also at an earlier start. */
export const restoredTotems = (): TotemsState => ({
  ...place.seed({
    customizations: {},
    customizationsById: {},
    newSkins: [],
    newSkinsById: {},
    totemProgressBars: {},
    configLoadState: LoadState.Initial,
    ...catalogueOf(totemsConfig(configuredHost('resources'))),
  }),
  configLoadState: LoadState.Initial,
})

export const setTotemsConfig = (state: TotemsState, catalogue: Partial<TotemsState>): TotemsState => ({
  ...state,
  ...catalogue,
})

export const setTotemStatesConfig = (
  state: TotemsState,
  totemProgressBars: TotemsState['totemProgressBars'],
): TotemsState => ({ ...state, totemProgressBars })

export const setError = (state: TotemsState, { error }: Pick<TotemsState, 'error'>): TotemsState => ({
  ...state,
  error,
  configLoadState: LoadState.Rejected,
})

export const setConfigLoadState = (state: TotemsState, configLoadState: LoadState): TotemsState => ({
  ...state,
  configLoadState,
})
