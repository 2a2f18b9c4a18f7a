import { BehaviorSubject } from 'rxjs'
import { connectToBackEnd, connectToEvents, signIn } from '@/api/testing/back-end'
import { outcomeOf } from '@/core/framework'
import { initialLocalStorage } from '@/core/storage'
import { createBoostProfileModel } from '@/models/balances/create-boost-profile-model'
import { createInvitesModel } from '@/models/balances/create-invites-model'
import { createSuperlikesModel } from '@/models/balances/create-superlikes-model'
import { createShopModel } from '@/models/shop/create-shop-model'
import { createBenefitsModel } from '../create-benefits-model'

/** A signed-in user with the models of the shop, and a stand-in server. */
export const createTestShopper = async () => {
  const backEnd = await connectToBackEnd()
  const userId = await signIn()
  const owner = { getCurrentUserId: () => shopper.userId }
  const me = backEnd.world.users.get(userId)
  if (!me) throw new Error('Nobody is signed in')

  const shop = createShopModel({ ...owner, getItemsOfNewSkin: () => [] })
  const invites = createInvitesModel(owner)
  const superlikes = createSuperlikesModel(owner)
  const boosts = createBoostProfileModel(owner)
  const { fetchCoinsBalance, fetchLeavesBalance } = shop.actions
  const benefits = createBenefitsModel({
    ...owner,
    stocks: {
      coins: () => ({ count$: shop.selectors.currentBalance$, fetch: fetchCoinsBalance }),
      leaves: () => ({ count$: shop.selectors.currentLeavesBalance$, fetch: fetchLeavesBalance }),
      invites: () => ({ count$: invites.selectors.currentBalance$, fetch: invites.actions.fetchInvitesBalance }),
      superlikes: () => ({
        count$: superlikes.selectors.currentBalance$,
        fetch: superlikes.actions.fetchSuperlikesBalance,
      }),
      boosts: () => ({ count$: boosts.selectors.currentBalance$, fetch: boosts.actions.fetchBoostProfileBalance }),
      treat: () => ({ count$: new BehaviorSubject(0), fetch: fetchCoinsBalance }),
    },
  })

  const shopper = {
    backEnd,
    userId,
    /** The server's record of the user. */
    me,
    shop,
    invites,
    benefits,
    /** Starts to receive server events, and fetches the packages, the owned items and some balances. */
    lookAround: async () => {
      await connectToEvents(backEnd, userId)
      const { fetchBenefits, fetchSkins, fetchUserTotemCustomizations } = benefits.actions
      const fetches = [fetchBenefits, fetchSkins, fetchUserTotemCustomizations, fetchCoinsBalance, fetchLeavesBalance]
      await Promise.all([...fetches, invites.actions.fetchInvitesBalance].map((fetch) => outcomeOf(fetch, undefined)))
    },
    leave: async () => {
      for (const model of [benefits, shop, invites, superlikes, boosts]) model.dispose()
      for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
      await backEnd.close()
    },
  }
  return shopper
}
