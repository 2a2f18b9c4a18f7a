import { map, type Observable } from 'rxjs'
import { api } from '@/api/rest'
import type { ItemCount } from '@/api/rest/records'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { TotemCustomizationNewSkinsCategory } from '@/core/enums'

export const benefitsApi = {
  apiGetBenefits: (userId: string) => api.benefits.packages(userId).get$().pipe(withNetworkTimeout()),
  apiGetConsumablesConfig: (userId: string) =>
    api.benefits.consumables(userId).config.get$().pipe(withNetworkTimeout()),
  apiGetSkins: (userId: string) =>
    api
      .user(userId)
      .totems.skins.get$()
      .pipe(
        withNetworkTimeout(),
        map(({ skins }) => skins),
      ),
  apiGetUserTotemCustomizations: (userId: string) =>
    api
      .user(userId)
      .totems.outfits.get$()
      .pipe(
        withNetworkTimeout(),
        map(({ [TotemCustomizationNewSkinsCategory]: _, ...items }) => Object.values(items).flat()),
      ),
  apiGetBenefitCodes: (userId: string) => api.benefits.codes(userId).get$().pipe(withNetworkTimeout()),
  apiGetCharityAmount: () => api.benefits.charity.amount.get$().pipe(withNetworkTimeout()),
  apiGetDailyRewards: (userId: string) => api.benefits.rewards(userId).daily.get$().pipe(withNetworkTimeout()),
  apiPostDailyReward: (userId: string, rewardId: string): Observable<unknown> =>
    api.benefits.rewards(userId).daily.post$({ rewardId }).pipe(withNetworkTimeout()),
  apiPutBenefitCode: (userId: string, type: string): Observable<unknown> =>
    api.benefits.codes(userId).put$({ type }).pipe(withNetworkTimeout()),
  /** Buys one or more packages with a single request. The server sells either all of them or none. */
  apiPurchase: (userId: string, orders: ItemCount[]): Observable<{ status: number }> => {
    const packages = api.benefits.packages(userId)
    const [order] = orders
    return order && orders.length === 1 ? packages.post$(order) : packages.purchase.many.post$({ benefits: orders })
  },
}

export type BenefitsApi = typeof benefitsApi
