import { answerOf, listOf, number, recordOf, someOf, text } from '@/core/utilities/reading'
import { get, post, put } from '../leaves'
import { path } from '../path'
import {
  badgeConfig,
  benefitPackages,
  type Counted,
  charity,
  dailyReward,
  levelTask,
  rewardHistory,
  treatConfig,
  type UserBadge,
  userBadge,
  userTreats,
} from '../records'

export const benefits = {
  badges: (userId = '') => ({
    ...get(() => path`/benefits/${userId}/badges`, answerOf({ badges: someOf(userBadge) })),
    ...put((body: Pick<UserBadge, 'badgeId' | 'place'>) => ({ to: path`/benefits/${userId}/badges`, body })),
    configuration: get(() => '/benefits/badges/configuration', answerOf({ badges: listOf(badgeConfig) })),
  }),

  packages: (userId: string) => ({
    ...get(() => path`/benefits/${userId}/packages`, benefitPackages),
    ...post((body: Counted) => ({ to: path`/benefits/${userId}/packages/purchase`, body })),
    purchase: {
      many: post((body: { benefits: Counted[] }) => ({
        to: path`/benefits/${userId}/packages/purchase/many`,
        body,
      })),
    },
  }),

  tasks: (userId: string) => get(() => path`/benefits/${userId}/tasks`, answerOf({ tasks: someOf(levelTask) })),

  codes: (userId: string) => ({
    ...get(
      () => path`/benefits/codes/${userId}`,
      answerOf({ benefits: listOf(recordOf({ type: text, count: number })) }),
    ),
    ...put((body: { type: string }) => ({ to: path`/benefits/codes/${userId}`, body })),
  }),

  consumables: (userId: string) => ({
    ...get(() => path`/benefits/${userId}/consumables`, userTreats),
    ...post<{ success: boolean }, [body: { id: string }]>((body) => ({
      to: path`/benefits/${userId}/consumables`,
      body,
    })),
    config: get(() => path`/benefits/${userId}/consumables/config`, answerOf({ consumables: listOf(treatConfig) })),
  }),

  rewards: (userId: string) => ({
    history: {
      ...get(() => path`/benefits/${userId}/rewards/history`, answerOf({ rewards: rewardHistory })),
      ...put(() => path`/benefits/${userId}/rewards/history`),
    },
    daily: {
      ...get(() => path`/benefits/${userId}/rewards/daily`, answerOf({ rewards: listOf(dailyReward) })),
      ...post((body: { rewardId: string }) => ({ to: path`/benefits/${userId}/rewards/daily`, body })),
    },
  }),

  charity: {
    amount: get(() => '/benefits/collections/charity/amount', charity),
  },
}
