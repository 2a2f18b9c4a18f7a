import { type ActionOptions, createUseCase } from '@/core/framework'
import { roundToDecimals } from '@/core/utilities/numbers'
import { latest, type Work } from '@/core/work'
import type { BenefitsDeps } from '../benefits-deps'
import { toShopPackages, toTreatCatalogue } from '../benefits-state'

/** Fetches the packages that the shop sells. */
export const { action: fetchBenefitsAction } = createUseCase(
  'benefits.fetch-benefits',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<BenefitsDeps>) => {
    deps.update(label, { ...toShopPackages(await request(deps.apiGetBenefits)), offersReadAt: Date.now() })
  }),
)

/** Fetches the catalogue of treats. */
export const { action: fetchConsumablesConfigAction } = createUseCase(
  'benefits.fetch-consumables-config',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<BenefitsDeps>) => {
    const { consumables } = await request(deps.apiGetConsumablesConfig)
    deps.update(label, toTreatCatalogue(consumables))
  }),
)

/** Fetches how much all users together have donated. */
export const { action: getCharityAmountAction } = createUseCase(
  'benefits.get-charity-amount',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<BenefitsDeps>) => {
    const charity = await request(deps.apiGetCharityAmount)
    if (!charity) return
    const { amount, nextAmount, usersCount } = charity
    deps.update(label, {
      charity: { amount: roundToDecimals(amount, 1), nextAmount: roundToDecimals(nextAmount, 1), usersCount },
    })
  }),
)
