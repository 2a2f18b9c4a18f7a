import { TabTitle, TotemCustomizationTabs } from '@/core/enums'
import { persisted, StorageKeys } from '@/core/storage'
import type { PricedCustomization, PricedNewSkin } from '@/models/benefits/prices'

export enum ShopError {
  Unknown = 'Unknown',
}

export type AppliedCustomizationItem = PricedCustomization

/** The parameters of the dialog in which the user buys a single outfit item or a ready-made look. */
export interface BuyCustomizationModalParams {
  customization: PricedCustomization | PricedNewSkin
  onModalHide?: () => void
}

interface Balances {
  /** The number of coins. */
  balance: number
  leavesBalance: number
}

export interface ShopState extends Balances {
  /** The names of the balances that the server has sent since launch. All other balances may be outdated. */
  known: readonly string[]
  activeTab: TabTitle
  activeOutfitsTab: { tabName: TotemCustomizationTabs; tabItemIndex: number }
  /** The items that the totem tries on, at most one of each category. */
  appliedCustomizationItems: AppliedCustomizationItem[]
  /** Items that were just bought. The totem keeps wearing them until the user leaves the screen. */
  boughtCustomizationItems: AppliedCustomizationItem[]
  /** The parameters of the dialog for buying an item or a ready-made look. Null if the dialog is closed. */
  buyCustomizationModalParams: BuyCustomizationModalParams | null
  error?: ShopError
}

export const initialShopState: ShopState = {
  balance: 0,
  leavesBalance: 0,
  known: [],
  activeTab: TabTitle.All,
  activeOutfitsTab: { tabName: TotemCustomizationTabs.SkinTones, tabItemIndex: 0 },
  appliedCustomizationItems: [],
  boughtCustomizationItems: [],
  buyCustomizationModalParams: null,
}

const place = persisted<Balances>(StorageKeys.Shop)
export const { removeFromPersistence } = place

/** Stores only the balances. All other state is reset at launch. */
export const storeToPersistence = ({ balance, leavesBalance }: ShopState) =>
  place.storeToPersistence({ balance, leavesBalance })

export const restoreShop = (): ShopState => {
  const { balance, leavesBalance } = place.seed(initialShopState)
  return { ...initialShopState, balance, leavesBalance }
}

export const setBalances = (state: ShopState, balances: Partial<Balances>): ShopState => ({
  ...state,
  ...balances,
  known: [...new Set([...state.known, ...Object.keys(balances)])],
})

/** The balance for calculations. Undefined until the server has sent the balance after launch. */
export const getCurrentBalance = (state: ShopState, name: keyof Balances) =>
  state.known.includes(name) ? state[name] : undefined

/**
 * The balance to show on screens. Before the server has sent a balance, this is the stored one. A stored 0 becomes
 * undefined, because 0 is also the default value.
 */
export const getDisplayedBalance = (state: ShopState, name: keyof Balances) =>
  state[name] || getCurrentBalance(state, name)

export const setActiveTab = (state: ShopState, activeTab: TabTitle): ShopState => ({ ...state, activeTab })

export const setActiveOutfitsTab = (state: ShopState, tab: Partial<ShopState['activeOutfitsTab']>): ShopState => ({
  ...state,
  activeOutfitsTab: { ...state.activeOutfitsTab, ...tab },
})

/** Lets the totem try on items. The new items replace others of the same categories. */
export const tryOnItems = (state: ShopState, items: AppliedCustomizationItem[]): ShopState => {
  const replaced = new Set(items.map(({ category }) => category))
  const others = state.appliedCustomizationItems.filter(({ category }) => !replaced.has(category))
  return { ...state, appliedCustomizationItems: [...others, ...items] }
}

export const takeOffItems = (state: ShopState, itemIds: readonly string[]): ShopState => ({
  ...state,
  appliedCustomizationItems: state.appliedCustomizationItems.filter(({ id }) => !itemIds.includes(id)),
})

export const keepWearingBoughtItems = (state: ShopState, itemIds: readonly string[]): ShopState => {
  const bought = state.appliedCustomizationItems.filter(({ id }) => itemIds.includes(id))
  return { ...takeOffItems(state, itemIds), boughtCustomizationItems: [...state.boughtCustomizationItems, ...bought] }
}

export const takeOffBoughtItems = (state: ShopState): ShopState => ({ ...state, boughtCustomizationItems: [] })

export const takeOffAllItems = (state: ShopState): ShopState => ({ ...state, appliedCustomizationItems: [] })

export const setPurchaseDialogParams = (
  state: ShopState,
  buyCustomizationModalParams: BuyCustomizationModalParams | null,
): ShopState => ({ ...state, buyCustomizationModalParams })

export const setError = (state: ShopState, error: ShopError): ShopState => ({ ...state, error })
