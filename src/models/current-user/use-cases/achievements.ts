import { map } from 'rxjs'
import type { UserBadge } from '@/api/rest/records'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { latest, sideBySide, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { refetchIfStateChanged } from '../refetch-if-state-changed'

export const { action: fetchUserBadgesAction } = createUseCase(
  'current-user.fetch-user-badges',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const byId = map(({ badges }: { badges: UserBadge[] }) =>
      Object.fromEntries(badges.map((badge) => [badge.badgeId, badge])),
    )
    const read = (me: string) => deps.apiGetUserBadges(me).pipe(byId, withNetworkTimeout())
    deps.update(label, {
      badges: await refetchIfStateChanged(work, ({ user }) => user.badges, read),
      areBadgesRead: true,
    })
    deps.persist()
  }),
)

/** Shows a badge at a position in the profile. If `place` is null, removes the badge from the profile. */
export const { action: applyBadgeAction } = createUseCase(
  'current-user.use-case.apply-badge',
  sideBySide(async ({ badge }: { badge: Pick<UserBadge, 'badgeId' | 'place'> }, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const { badgeId, place } = badge
    await makeSure(work, {
      write: (me) => deps.apiPutBadge(me, badge).pipe(withNetworkTimeout()),
      check: (me) =>
        deps
          .apiGetUserBadges(me)
          .pipe(map(({ badges }) => badges.some((held) => held.badgeId === badgeId && held.place === place))),
    })
    deps.changeBadge(label, badge)
  }),
)

export const { action: updateUserBadgeStatusAction } = createUseCase(
  'current-user.update-user-badge-status',
  latest((badge: Pick<UserBadge, 'badgeId' | 'status'>, { deps, label }: Work<CurrentUserDeps>) => {
    deps.changeBadge(label, badge)
    deps.persist()
  }),
)

export const { action: fetchUserExperienceAction } = createUseCase(
  'current-user.fetch-user-experience',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const read = (me: string) => deps.apiGetUserExperience(me).pipe(withNetworkTimeout())
    const { experience = 0, level } = await refetchIfStateChanged(
      work,
      ({ user }) => `${user.level} ${user.experience}`,
      read,
    )
    deps.update(label, { experience, level })
    deps.persist()
  }),
)
