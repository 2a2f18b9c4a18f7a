import { Annals, AnnalsEvents } from '@/core/analytics'
import { DailyRewardStatus } from '@/core/enums'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { latest, oneAtATime, perKey, type Work } from '@/core/work'
import type { BenefitsDeps } from '../benefits-deps'
import { dailyRewardTaken$ } from '../benefits-news'
import { indexById, keepNewerRecords, toDailyRewards } from '../benefits-state'

const readRewards = async ({ deps, label, request }: Work<BenefitsDeps>) => {
  const { dailyRewards: before } = deps.getState()
  const { rewards: answer = [] } = await request(deps.apiGetDailyRewards)
  const rewards = toDailyRewards(answer)
  deps.update(label, {
    dailyRewards: keepNewerRecords(indexById(rewards), { before, now: deps.getState().dailyRewards }),
    dailyRewardsIds: rewards.map(({ id }) => id),
    areRewardsKnown: true,
  })
}

/** Fetches the calendar of daily rewards. */
export const { action: fetchDailyRewardsAction } = createUseCase(
  'benefits.fetch-daily-rewards',
  latest((_: ActionOptions | void, work: Work<BenefitsDeps>) => readRewards(work)),
)

interface Claim extends ActionOptions {
  rewardId: string
}

/** Takes a daily reward. If no response arrives, fetches the calendar to check whether the reward was taken. */
export const { action: getDailyRewardAction } = createUseCase(
  'benefits.get-daily-reward',
  perKey(
    ({ rewardId }: Claim) => rewardId,
    oneAtATime,
  )(async ({ rewardId }: Claim, work: Work<BenefitsDeps>) => {
    const { deps, label } = work
    const reward = () => deps.getState().dailyRewards[rewardId]
    await makeSure(work, {
      write: (me) => deps.apiPostDailyReward(me, rewardId),
      check: () => readRewards(work).then(() => reward()?.status === DailyRewardStatus.Mine),
    })
    Annals.trackEvent(AnnalsEvents.GetBenefit, { type: rewardId })

    const taken = reward()
    if (!taken) return
    dailyRewardTaken$.next(taken)
    const { dailyRewards } = deps.getState()
    deps.update(label, { dailyRewards: { ...dailyRewards, [rewardId]: { ...taken, status: DailyRewardStatus.Mine } } })
  }),
)
