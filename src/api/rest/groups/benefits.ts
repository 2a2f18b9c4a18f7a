import { listOf, listOrEmpty, parseNumber, parseString, recordOf, responseParser } from '@/core/utilities/parsing'
import { createGetEndpoint, createPostEndpoint, createPutEndpoint } from '../endpoints'
import { path } from '../path'
import {
  type ItemCount,
  parseBadgeConfig,
  parseCharityProgress,
  parseDailyReward,
  parseGrantedRewards,
  parseLevelTask,
  parseShopOffers,
  parseTreatConfig,
  parseUserBadge,
  parseUserTreats,
  type UserBadge,
} from '../records'

export const benefits = {
  badges: (userId = '') => ({
    ...createGetEndpoint(
      () => path`/benefits/${userId}/badges`,
      responseParser({ badges: listOrEmpty(parseUserBadge) }),
    ),
    ...createPutEndpoint((body: Pick<UserBadge, 'badgeId' | 'place'>) => ({
      to: path`/benefits/${userId}/badges`,
      body,
    })),
    configuration: createGetEndpoint(
      () => '/benefits/badges/configuration',
      responseParser({ badges: listOf(parseBadgeConfig) }),
    ),
  }),

  packages: (userId: string) => ({
    ...createGetEndpoint(() => path`/benefits/${userId}/packages`, parseShopOffers),
    ...createPostEndpoint((body: ItemCount) => ({ to: path`/benefits/${userId}/packages/purchase`, body })),
    purchase: {
      many: createPostEndpoint((body: { benefits: ItemCount[] }) => ({
        to: path`/benefits/${userId}/packages/purchase/many`,
        body,
      })),
    },
  }),

  tasks: (userId: string) =>
    createGetEndpoint(() => path`/benefits/${userId}/tasks`, responseParser({ tasks: listOrEmpty(parseLevelTask) })),

  codes: (userId: string) => ({
    ...createGetEndpoint(
      () => path`/benefits/codes/${userId}`,
      responseParser({ benefits: listOf(recordOf({ type: parseString, count: parseNumber })) }),
    ),
    ...createPutEndpoint((body: { type: string }) => ({ to: path`/benefits/codes/${userId}`, body })),
  }),

  consumables: (userId: string) => ({
    ...createGetEndpoint(() => path`/benefits/${userId}/consumables`, parseUserTreats),
    ...createPostEndpoint<{ success: boolean }, [body: { id: string }]>((body) => ({
      to: path`/benefits/${userId}/consumables`,
      body,
    })),
    config: createGetEndpoint(
      () => path`/benefits/${userId}/consumables/config`,
      responseParser({ consumables: listOf(parseTreatConfig) }),
    ),
  }),

  rewards: (userId: string) => ({
    history: {
      ...createGetEndpoint(
        () => path`/benefits/${userId}/rewards/history`,
        responseParser({ rewards: parseGrantedRewards }),
      ),
      ...createPutEndpoint(() => path`/benefits/${userId}/rewards/history`),
    },
    daily: {
      ...createGetEndpoint(
        () => path`/benefits/${userId}/rewards/daily`,
        responseParser({ rewards: listOf(parseDailyReward) }),
      ),
      ...createPostEndpoint((body: { rewardId: string }) => ({ to: path`/benefits/${userId}/rewards/daily`, body })),
    },
  }),

  charity: {
    amount: createGetEndpoint(() => '/benefits/collections/charity/amount', parseCharityProgress),
  },
}
