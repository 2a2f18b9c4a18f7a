import isEqual from 'fast-deep-equal'
import { map } from 'rxjs'
import { api } from '@/api/rest'
import type { BadgeConfig } from '@/api/rest/records'
import { createSelectors, createUseCase } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import { createCatalogue, createCatalogueFetch } from '@/models/catalogue/create-catalogue'
import { badges as builtInBadges } from '@/resources/catalogues/badges'

const toBadges = (list: readonly BadgeConfig[]) => ({
  badges: Object.fromEntries(list.map((badge) => [badge.badgeId, badge])),
  badgeIds: list.map(({ badgeId }) => badgeId),
})

const apiGetBadgesConfig = () =>
  api.benefits
    .badges()
    .configuration.get$()
    .pipe(map(({ badges }) => toBadges(badges)))

const { action: fetchBadgesConfigAction } = createUseCase(
  'badges.get-badge-configs',
  createCatalogueFetch(apiGetBadgesConfig),
)

/** All badges that users can earn. */
export const createBadgesModel = () => {
  const actions = { fetchBadgesConfig: fetchBadgesConfigAction }
  const { subject, stream, current, dispose } = createCatalogue({
    name: 'badges',
    storageKey: StorageKeys.Badges,
    builtIn: toBadges(builtInBadges),
    actions,
  })
  return {
    store: { badges: current, badges$: stream },
    selectors: createSelectors(
      subject,
      {
        badges: ({ badges }) => badges,
        badgesIds: ({ badgeIds }) => badgeIds,
        catalogue: ({ badges, badgeIds }) => ({ badges, badgeIds, badgesArray: Object.values(badges) }),
      },
      { isEqual },
    ),
    actions,
    dispose,
  }
}
