import isEqual from 'fast-deep-equal'
import { merge } from 'rxjs'
import { createServerEventListener, WsEventType } from '@/api/events'
import { DailyRewardStatus } from '@/core/enums'
import { createSelectors, createState, startActions } from '@/core/framework'
import { networkChanged$ } from '@/core/network-changed'
import { serverReachable$ } from '@/core/retries'
import { signedOut$ } from '@/models/auth/auth-news'
import { checkIfCharitySkin } from '../totems/outfits'
import { type BenefitsApi, benefitsApi } from './benefits-api'
import { type BenefitsDeps, createBenefitsReducers } from './benefits-deps'
import { BenefitsError, type BenefitsState, restoreBenefits, storeToPersistence } from './benefits-state'
import type { OwnedGoodsByKind } from './owned-goods'
import type { PricingData } from './prices'
import { findUnfinishedPurchase } from './purchases'
import { fetchBenefitCodesAction, getBenefitAction } from './use-cases/benefit-codes'
import { fetchDailyRewardsAction, getDailyRewardAction } from './use-cases/daily-rewards'
import { fetchBenefitsAction, fetchConsumablesConfigAction, getCharityAmountAction } from './use-cases/fetch-catalogue'
import { fetchSkinsAction, fetchUserTotemCustomizationsAction } from './use-cases/fetch-possessions'
import { purchaseAction } from './use-cases/purchase'

interface Partners {
  getCurrentUserId: () => string
  /** How much the user has of the goods that other models manage, such as coins. */
  stocks: Omit<OwnedGoodsByKind, 'skin' | 'customization'>
}

const onEvent = createServerEventListener('benefits')

/** The model of the shop's packages, the purchases, and the user's skins, outfit items and daily rewards. */
export const createBenefitsModel = ({ getCurrentUserId, stocks }: Partners, restApi: BenefitsApi = benefitsApi) => {
  const { subject, stream, current } = createState(restoreBenefits())
  const reducers = createBenefitsReducers(subject)
  const selectors = createSelectors(
    subject,
    {
      packages: ({ packages }) => packages,
      packagesIds: ({ packagesIds }) => packagesIds,
      customizationsDiscount: ({ customizationsDiscount }) => customizationsDiscount,
      consumables: ({ consumables }) => consumables,
      consumablesIds: ({ consumablesIds }) => consumablesIds,
      charity: ({ charity }) => charity,
      skins: ({ skins }) => skins,
      userTotemCustomizationsById: ({ userTotemCustomizationsById }) => userTotemCustomizationsById,
      /** The codes that the user has redeemed. Undefined until they are known. */
      benefitCodes: ({ benefitCodes, areCodesKnown }) =>
        areCodesKnown || benefitCodes.length > 0 ? benefitCodes : undefined,
      dailyRewards: ({ dailyRewards }) => dailyRewards,
      /** The ids of the daily rewards. Undefined until it is known whether there are any. */
      dailyRewardsIds: ({ dailyRewardsIds, areRewardsKnown }) =>
        areRewardsKnown || dailyRewardsIds.length > 0 ? dailyRewardsIds : undefined,
      isDailyRewardDue: ({ dailyRewards, dailyRewardsIds }) =>
        dailyRewardsIds.some((id) => dailyRewards[id]?.status === DailyRewardStatus.Grab),
      skinPrices: ({ packages, skins: owned, areSkinsKnown: isOwnershipKnown }): PricingData => ({
        packages,
        owned,
        isOwnershipKnown,
      }),
      customizationPrices: (state): PricingData => ({
        packages: state.packages,
        owned: state.userTotemCustomizationsById,
        isOwnershipKnown: state.areCustomizationsKnown,
      }),
      purchaseById: ({ purchases }, id) => purchases[id],
      /**
       * The unfinished purchase of one of these skins or outfit items. `packageIds` is a list of ids with commas
       * between them.
       */
      openPurchaseOf: (state, packageIds) => findUnfinishedPurchase(state, packageIds.split(',')),
      /** The package ids of all unfinished purchases. */
      packagesBeingBought: ({ purchases }) =>
        Object.values(purchases).flatMap((purchase) =>
          purchase && !purchase.outcome ? purchase.orders.map(({ id }) => id) : [],
        ),
      skinCount: ({ skins, areSkinsKnown }, id) => (areSkinsKnown ? Number(skins[id]?.available ?? false) : undefined),
      customizationCount: ({ userTotemCustomizationsById: items, areCustomizationsKnown }, id) =>
        areCustomizationsKnown ? Number(items[id]?.available ?? false) : undefined,
    },
    { defaults: { charity: { amount: 0, nextAmount: 1, usersCount: 0 } }, isEqual },
  )

  const update = (label: string, news: Partial<BenefitsState>) => {
    reducers.update(label, news)
    storeToPersistence(subject.value)
  }
  const deps: BenefitsDeps = {
    ...restApi,
    ...reducers,
    update,
    getCurrentUserId,
    getState: () => subject.value,
    stocks: {
      ...stocks,
      skin: (id) => ({ count$: selectors.skinCount$(id), fetch: fetchSkinsAction, isSingle: true }),
      customization: (id) => ({
        count$: selectors.customizationCount$(id),
        fetch: fetchUserTotemCustomizationsAction,
        isSingle: true,
      }),
    },
    onFailure: (label) => reducers.setError(label, BenefitsError.Unknown),
  }
  const actions = {
    fetchBenefits: fetchBenefitsAction,
    fetchConsumablesConfig: fetchConsumablesConfigAction,
    fetchSkins: fetchSkinsAction,
    fetchUserTotemCustomizations: fetchUserTotemCustomizationsAction,
    fetchBenefitCodes: fetchBenefitCodesAction,
    fetchDailyRewards: fetchDailyRewardsAction,
    getDailyReward: getDailyRewardAction,
    getBenefit: getBenefitAction,
    getCharityAmount: getCharityAmountAction,
    purchase: purchaseAction,
  }
  const running = startActions(deps, actions)
  running.add(
    merge(networkChanged$, serverReachable$).subscribe(() =>
      reducers.update('benefits.distrust-offers', { offersReadAt: 0 }),
    ),
  )
  running.add(signedOut$.subscribe(() => reducers.forgetPerson('auth.logout')))
  running.add(
    onEvent(WsEventType.OutfitAdded, ({ outfitId, type }, label) => {
      const { skins, userTotemCustomizationsById } = subject.value
      const owned = { [outfitId]: { id: outfitId, available: true } }
      if (type === 'skin') update(label, { skins: { ...skins, ...owned } })
      else update(label, { userTotemCustomizationsById: { ...userTotemCustomizationsById, ...owned } })
      if (type === 'skin' && checkIfCharitySkin(outfitId)) getCharityAmountAction()
      fetchDailyRewardsAction()
    }),
  )
  running.add(onEvent(WsEventType.DailyRewardsUpdated, () => fetchDailyRewardsAction()))

  return {
    store: { benefits: current, benefits$: stream },
    selectors,
    actions,
    dispose: () => running.unsubscribe(),
  }
}
