import { map } from 'rxjs'
import { createServerEventListener, WsEventType } from '@/api/events'
import { api } from '@/api/rest'
import { ConsumableCurrency, type TabTitle } from '@/core/enums'
import { createReducer, createSelectors, createState, createUseCase } from '@/core/framework'
import { signedOut$ } from '@/models/auth/auth-news'
import { createBalanceFetch, keepBalanceCurrent } from '@/models/balances/balance'
import {
  type AppliedCustomizationItem,
  type BuyCustomizationModalParams,
  getCurrentBalance,
  getDisplayedBalance,
  initialShopState,
  keepWearingBoughtItems,
  removeFromPersistence,
  restoreShop,
  ShopError,
  type ShopState,
  setActiveOutfitsTab,
  setActiveTab,
  setBalances,
  setError,
  setPurchaseDialogParams,
  storeToPersistence,
  takeOffAllItems,
  takeOffBoughtItems,
  takeOffItems,
  tryOnItems,
} from './shop-state'

const { Leaves } = ConsumableCurrency

const { action: fetchCoinsBalanceAction } = createUseCase('shop.fetch-coins-balance', createBalanceFetch<number>())
const { action: fetchLeavesBalanceAction } = createUseCase('shop.fetch-leaves-balance', createBalanceFetch<number>())

const apiGetCoinsBalance = (userId: string) =>
  api.credits
    .accounts(userId)
    .balance.get$()
    .pipe(map(({ balance }) => balance))

const apiGetLeavesBalance = (userId: string) =>
  api
    .currencies(userId)
    .get$()
    .pipe(map(({ currencies }) => currencies?.find(({ currency }) => currency === Leaves)?.balance ?? 0))

const onEvent = createServerEventListener('shop')

interface Partners {
  getCurrentUserId: () => string
  /** The items of a ready-made look, with their prices. */
  getItemsOfNewSkin: (newSkinId: string) => AppliedCustomizationItem[]
}

/** The model of the user's coins and leaves (the two currencies), and of the state that the shop's screens share. */
export const createShopModel = ({ getCurrentUserId, getItemsOfNewSkin }: Partners) => {
  const { subject, stream, current } = createState(restoreShop())
  const reducers = {
    setBalances: createReducer('shop.set-balances', setBalances, subject),
    setActiveTab: createReducer('shop.set-active-tab', setActiveTab, subject),
    setActiveOutfitsTab: createReducer('shop.set-active-outfits-tab', setActiveOutfitsTab, subject),
    applyItems: createReducer('shop.apply-customization-items', tryOnItems, subject),
    removeItems: createReducer('shop.remove-customization-items', takeOffItems, subject),
    keepBoughtItems: createReducer('shop.keep-bought-customization-items', keepWearingBoughtItems, subject),
    forgetBoughtItems: createReducer('shop.forget-bought-customization-items', takeOffBoughtItems, subject),
    resetItems: createReducer('shop.reset-customization-items', takeOffAllItems, subject),
    setModalParams: createReducer('shop.set-buy-customization-modal-params', setPurchaseDialogParams, subject),
    setError: createReducer('shop.set-error', setError, subject),
    reset: createReducer('shop.reset', () => initialShopState, subject),
  }
  const keep = (label: string, balances: Parameters<typeof setBalances>[1]) => {
    reducers.setBalances(label, balances)
    storeToPersistence(subject.value)
  }
  const common = { getCurrentUserId, onFailure: (label: string) => reducers.setError(label, ShopError.Unknown) }

  const coins = keepBalanceCurrent<number>({
    ...common,
    fetchBalance: fetchCoinsBalanceAction,
    apiGetBalance: apiGetCoinsBalance,
    setBalance: (label, balance) => keep(label, { balance }),
  })
  const leaves = keepBalanceCurrent<number>({
    ...common,
    fetchBalance: fetchLeavesBalanceAction,
    apiGetBalance: apiGetLeavesBalance,
    setBalance: (label, leavesBalance) => keep(label, { leavesBalance }),
  })
  const { running } = coins
  running.add(leaves.running)
  running.add(onEvent(WsEventType.CoinsChanged, ({ balance }, label) => coins.tell(label, balance)))
  for (const type of [WsEventType.CurrenciesDebited, WsEventType.CurrenciesCredited] as const) {
    running.add(
      onEvent(type, ({ currency, balance }, label) => {
        if (currency === Leaves) leaves.tell(label, balance)
      }),
    )
  }
  running.add(
    signedOut$.subscribe(() => {
      reducers.reset('auth.logout')
      removeFromPersistence()
    }),
  )

  return {
    store: { shop: current, shop$: stream },
    selectors: createSelectors(subject, {
      balance: (state) => getDisplayedBalance(state, 'balance'),
      leavesBalance: (state) => getDisplayedBalance(state, 'leavesBalance'),
      currentBalance: (state) => getCurrentBalance(state, 'balance'),
      currentLeavesBalance: (state) => getCurrentBalance(state, 'leavesBalance'),
      activeTab: ({ activeTab }) => activeTab,
      activeOutfitsTabName: ({ activeOutfitsTab }) => activeOutfitsTab.tabName,
      activeOutfitsTabItemIndex: ({ activeOutfitsTab }) => activeOutfitsTab.tabItemIndex,
      appliedCustomizationItems: ({ appliedCustomizationItems }) => appliedCustomizationItems,
      boughtCustomizationItems: ({ boughtCustomizationItems }) => boughtCustomizationItems,
      buyCustomizationModalParams: ({ buyCustomizationModalParams }) => buyCustomizationModalParams,
    }),
    actions: {
      fetchCoinsBalance: fetchCoinsBalanceAction,
      fetchLeavesBalance: fetchLeavesBalanceAction,
      setActiveTab: (tab: TabTitle) => reducers.setActiveTab('shop.set-active-tab', tab),
      setActiveOutfitsTab: (tab: Partial<ShopState['activeOutfitsTab']>) =>
        reducers.setActiveOutfitsTab('shop.set-active-outfits-tab', tab),
      applyCustomizationItem: ({ item }: { item: AppliedCustomizationItem }) =>
        reducers.applyItems('shop.apply-customization-item', [item]),
      applyNewSkinCustomizationItem: ({ newSkinId }: { newSkinId: string }) =>
        reducers.applyItems('shop.apply-new-skin-customization-item', getItemsOfNewSkin(newSkinId)),
      removeCustomizationItems: ({ itemIds }: { itemIds: readonly string[] }) =>
        reducers.removeItems('shop.remove-customization-items', itemIds),
      keepBoughtCustomizationItems: ({ itemIds }: { itemIds: readonly string[] }) =>
        reducers.keepBoughtItems('shop.keep-bought-customization-items', itemIds),
      forgetBoughtCustomizationItems: () => reducers.forgetBoughtItems('shop.forget-bought-customization-items'),
      resetCustomizationItems: () => reducers.resetItems('shop.reset-customization-items'),
      setBuyCustomizationModalParams: (params: BuyCustomizationModalParams | null) =>
        reducers.setModalParams('shop.set-buy-customization-modal-params', params),
    },
    dispose: () => running.unsubscribe(),
  }
}
