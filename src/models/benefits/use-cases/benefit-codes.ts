import { statusOf } from '@/core/errors'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { latest, oneAtATime, type Work } from '@/core/work'
import type { BenefitsDeps } from '../benefits-deps'
import { BenefitsError } from '../benefits-state'

const readTaken = ({ deps, request }: Work<BenefitsDeps>) =>
  request(deps.apiGetBenefitCodes).then(({ benefits }) =>
    benefits.filter(({ count }) => count > 0).map(({ type }) => type),
  )

/** Fetches which codes the user has redeemed. */
export const { action: fetchBenefitCodesAction } = createUseCase(
  'benefits.fetch-benefit-codes',
  latest(async (_: ActionOptions | void, work: Work<BenefitsDeps>) => {
    const { deps, label } = work
    const before = deps.getState().benefitCodes
    const taken = await readTaken(work)
    const takenMeanwhile = deps.getState().benefitCodes.filter((type) => !before.includes(type))
    deps.update(label, { benefitCodes: [...new Set([...taken, ...takenMeanwhile])], areCodesKnown: true })
  }),
)

interface Code extends ActionOptions {
  benefitType: string
}

/** Redeems a code. Fails if the user has redeemed it before. */
export const { action: getBenefitAction } = createUseCase(
  'benefits.get-benefit',
  oneAtATime(async ({ benefitType }: Code, work: Work<BenefitsDeps>) => {
    const { deps, label, hasFailed } = work
    const isTakenBefore = (error: unknown) => statusOf(error) === 409
    const wasTaken = await makeSure(work, {
      write: (me) => deps.apiPutBenefitCode(me, benefitType),
      check: () => readTaken(work).then((taken) => taken.includes(benefitType)),
      isClear: isTakenBefore,
    }).then(
      () => false,
      (error) => {
        if (isTakenBefore(error)) return true
        throw error
      },
    )
    const benefitCodes = [...new Set([...deps.getState().benefitCodes, benefitType])]
    deps.update(label, { benefitCodes, error: wasTaken ? BenefitsError.AlreadyApplied : undefined })
    if (wasTaken) hasFailed()
  }),
)
