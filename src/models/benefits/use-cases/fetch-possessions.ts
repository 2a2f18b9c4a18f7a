import { type ActionOptions, createUseCase } from '@/core/framework'
import { retryForHalfMinute } from '@/core/retries'
import { latest, type Work } from '@/core/work'
import type { BenefitsDeps } from '../benefits-deps'
import { indexById, keepNewerRecords } from '../benefits-state'

/** Retries only until a fetch has succeeded, because the user can't buy skins or outfit items until then. */
const untilKnown = (isKnown: boolean) => (isKnown ? undefined : retryForHalfMinute)

/** Fetches which skins the user owns. */
export const { action: fetchSkinsAction } = createUseCase(
  'benefits.fetch-skins',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<BenefitsDeps>) => {
    const { skins: before, areSkinsKnown } = deps.getState()
    const answer = indexById(await request(deps.apiGetSkins, untilKnown(areSkinsKnown)))
    deps.update(label, { skins: keepNewerRecords(answer, { before, now: deps.getState().skins }), areSkinsKnown: true })
  }),
)

/** Fetches which outfit items the user owns. */
export const { action: fetchUserTotemCustomizationsAction } = createUseCase(
  'benefits.fetch-user-totem-customizations',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<BenefitsDeps>) => {
    const { userTotemCustomizationsById: before, areCustomizationsKnown } = deps.getState()
    const answer = indexById(await request(deps.apiGetUserTotemCustomizations, untilKnown(areCustomizationsKnown)))
    deps.update(label, {
      userTotemCustomizationsById: keepNewerRecords(answer, {
        before,
        now: deps.getState().userTotemCustomizationsById,
      }),
      areCustomizationsKnown: true,
    })
  }),
)
