import { get, post, put } from '../leaves'
import { path } from '../path'
import type {
  BadgeConfig,
  BenefitPackages,
  Charity,
  Counted,
  DailyReward,
  LevelTask,
  RewardHistory,
  TreatConfig,
  UserBadge,
  UserTreats,
} from '../records'

export const benefits = {
  badges: (userId = '') => ({
    ...get<{ badges: UserBadge[] }>(() => path`/benefits/${userId}/badges`),
    ...put((body: Pick<UserBadge, 'badgeId' | 'place'>) => ({ to: path`/benefits/${userId}/badges`, body })),
    configuration: get<{ badges: BadgeConfig[] }>(() => '/benefits/badges/configuration'),
  }),

  packages: (userId: string) => ({
    ...get<BenefitPackages>(() => path`/benefits/${userId}/packages`),
    ...post((body: Counted) => ({ to: path`/benefits/${userId}/packages/purchase`, body })),
    purchase: {
      many: post((body: { benefits: Counted[] }) => ({
        to: path`/benefits/${userId}/packages/purchase/many`,
        body,
      })),
    },
  }),

  tasks: (userId: string) => get<{ tasks: LevelTask[] }>(() => path`/benefits/${userId}/tasks`),

  codes: (userId: string) => ({
    ...get<{ benefits: { type: string; count: number }[] }>(() => path`/benefits/codes/${userId}`),
    ...put((body: { type: string }) => ({ to: path`/benefits/codes/${userId}`, body })),
  }),

  consumables: (userId: string) => ({
    ...get<UserTreats>(() => path`/benefits/${userId}/consumables`),
    ...post<{ success: boolean }, [body: { id: string }]>((body) => ({
      to: path`/benefits/${userId}/consumables`,
      body,
    })),
    config: get<{ consumables: TreatConfig[] }>(() => path`/benefits/${userId}/consumables/config`),
  }),

  rewards: (userId: string) => ({
    history: {
      ...get<{ rewards: RewardHistory }>(() => path`/benefits/${userId}/rewards/history`),
      ...put(() => path`/benefits/${userId}/rewards/history`),
    },
    daily: {
      ...get<{ rewards: DailyReward[] }>(() => path`/benefits/${userId}/rewards/daily`),
      ...post((body: { rewardId: string }) => ({ to: path`/benefits/${userId}/rewards/daily`, body })),
    },
  }),

  charity: {
    amount: get<Charity>(() => '/benefits/collections/charity/amount'),
  },
}
