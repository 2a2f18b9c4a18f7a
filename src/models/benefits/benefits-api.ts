import { map, type Observable } from 'rxjs'
import { api } from '@/api/rest'
import { inTime } from '@/api/rest/in-time'
import type { Counted } from '@/api/rest/records'
import { TotemCustomizationNewSkinsCategory } from '@/core/enums'

export const benefitsApi = {
  apiGetBenefits: (userId: string) => api.benefits.packages(userId).get$().pipe(inTime()),
  apiGetConsumablesConfig: (userId: string) => api.benefits.consumables(userId).config.get$().pipe(inTime()),
  apiGetSkins: (userId: string) =>
    api
      .user(userId)
      .totems.skins.get$()
      .pipe(
        inTime(),
        map(({ skins }) => skins),
      ),
  apiGetUserTotemCustomizations: (userId: string) =>
    api
      .user(userId)
      .totems.outfits.get$()
      .pipe(
        inTime(),
        map(({ [TotemCustomizationNewSkinsCategory]: _, ...items }) => Object.values(items).flat()),
      ),
  apiGetBenefitCodes: (userId: string) => api.benefits.codes(userId).get$().pipe(inTime()),
  apiGetCharityAmount: () => api.benefits.charity.amount.get$().pipe(inTime()),
  apiGetDailyRewards: (userId: string) => api.benefits.rewards(userId).daily.get$().pipe(inTime()),
  apiPostDailyReward: (userId: string, rewardId: string): Observable<unknown> =>
    api.benefits.rewards(userId).daily.post$({ rewardId }).pipe(inTime()),
  apiPutBenefitCode: (userId: string, type: string): Observable<unknown> =>
    api.benefits.codes(userId).put$({ type }).pipe(inTime()),
  /** Several packages are sold together or not at all. */
  apiPurchase: (userId: string, orders: Counted[]): Observable<{ status: number }> => {
    const packages = api.benefits.packages(userId)
    const [order] = orders
    return order && orders.length === 1 ? packages.post$(order) : packages.purchase.many.post$({ benefits: orders })
  },
}

export type BenefitsApi = typeof benefitsApi
