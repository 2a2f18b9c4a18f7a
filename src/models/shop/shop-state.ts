import { TabTitle, TotemCustomizationTabs } from '@/core/enums'
import { persisted, StorageKeys } from '@/core/storage'
import type { PricedCustomization, PricedNewSkin } from '@/models/benefits/prices'

export enum ShopError {
  Unknown = 'Unknown',
}

export type AppliedCustomizationItem = PricedCustomization

/** What somebody is about to buy, in a modal of its own. */
export interface BuyCustomizationModalParams {
  customization: PricedCustomization | PricedNewSkin
  onModalHide?: () => void
}

interface Balances {
  /** Coins. */
  balance: number
  leavesBalance: number
}

export interface ShopState extends Balances {
  /** Those that have been read or told since the start: what was stored may have changed on another phone. */
  known: readonly string[]
  activeTab: TabTitle
  activeOutfitsTab: { tabName: TotemCustomizationTabs; tabItemIndex: number }
  /** What the totem tries on, one item of each category. */
  appliedCustomizationItems: AppliedCustomizationItem[]
  /** Bought a moment ago. The totem keeps it on until it leaves the shop. */
  boughtCustomizationItems: AppliedCustomizationItem[]
  /** Null while no modal is open. */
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

/** What the shop shows begins anew each time; only the balances are kept. */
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

/** To count with. Nothing until it has been read or told since the start. */
export const getCurrentBalance = (state: ShopState, name: keyof Balances) =>
  state.known.includes(name) ? state[name] : undefined

/** To show. Nothing until it is known; of what was stored, none may be some by now. */
export const getDisplayedBalance = (state: ShopState, name: keyof Balances) =>
  state[name] || getCurrentBalance(state, name)

export const setActiveTab = (state: ShopState, activeTab: TabTitle): ShopState => ({ ...state, activeTab })

export const setActiveOutfitsTab = (state: ShopState, tab: Partial<ShopState['activeOutfitsTab']>): ShopState => ({
  ...state,
  activeOutfitsTab: { ...state.activeOutfitsTab, ...tab },
})

/** New ones take the place of those of the same category, and go to the end. */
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
