import { TabTitle, TotemCustomizationTabs } from '@/core/enums'
import { persisted, StorageKeys } from '@/core/storage'

export enum ShopError {
  Unknown = 'Unknown',
}

interface Balances {
  /** Coins. */
  balance: number
  leavesBalance: number
}

export interface ShopState extends Balances {
  activeTab: TabTitle
  activeOutfitsTab: { tabName: TotemCustomizationTabs; tabItemIndex: number }
  error?: ShopError
}

export const initialShop: ShopState = {
  balance: 0,
  leavesBalance: 0,
  activeTab: TabTitle.All,
  activeOutfitsTab: { tabName: TotemCustomizationTabs.SkinTones, tabItemIndex: 0 },
}

const place = persisted<Balances>(StorageKeys.Shop)
export const { removeFromPersistence } = place

/** What the shop shows begins anew each time; only the balances are kept. */
export const storeToPersistence = ({ balance, leavesBalance }: ShopState) =>
  place.storeToPersistence({ balance, leavesBalance })

export const restoredShop = (): ShopState => {
  const { balance, leavesBalance } = place.seed(initialShop)
  return { ...initialShop, balance, leavesBalance }
}

export const setBalances = (state: ShopState, balances: Partial<Balances>): ShopState => ({ ...state, ...balances })

export const setActiveTab = (state: ShopState, activeTab: TabTitle): ShopState => ({ ...state, activeTab })

export const setActiveOutfitsTab = (state: ShopState, tab: Partial<ShopState['activeOutfitsTab']>): ShopState => ({
  ...state,
  activeOutfitsTab: { ...state.activeOutfitsTab, ...tab },
})

export const setError = (state: ShopState, error: ShopError): ShopState => ({ ...state, error })
