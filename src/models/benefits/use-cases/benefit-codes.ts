import { statusOf } from '@/core/errors'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, oneAtATime, type Work } from '@/core/work'
import type { BenefitsDeps } from '../benefits-deps'
import { BenefitsError } from '../benefits-state'

/** Reads which codes the user has taken. */
export const { action: fetchBenefitCodesAction } = createUseCase(
  'benefits.fetch-benefit-codes',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<BenefitsDeps>) => {
    const before = deps.getState().benefitCodes
    const { benefits } = await request(deps.apiGetBenefitCodes)
    const taken = benefits.filter(({ count }) => count > 0).map(({ type }) => type)
    const takenMeanwhile = deps.getState().benefitCodes.filter((type) => !before.includes(type))
    deps.update(label, { benefitCodes: [...new Set([...taken, ...takenMeanwhile])] })
  }),
)

interface Code extends ActionOptions {
  benefitType: string
}

/** Takes what a code gives. It fails when that was taken before. */
export const { action: getBenefitAction } = createUseCase(
  'benefits.get-benefit',
  oneAtATime(async ({ benefitType }: Code, { deps, label, request, hasFailed }: Work<BenefitsDeps>) => {
    const wasTaken = await request((me) => deps.apiPutBenefitCode(me, benefitType)).then(
      () => false,
      (error) => {
        if (statusOf(error) === 409) return true
        throw error
      },
    )
    const benefitCodes = [...new Set([...deps.getState().benefitCodes, benefitType])]
    deps.update(label, { benefitCodes, error: wasTaken ? BenefitsError.AlreadyApplied : undefined })
    if (wasTaken) hasFailed()
  }),
)
