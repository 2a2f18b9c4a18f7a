import { map } from 'rxjs'
import { inTime } from '@/api/rest/in-time'
import type { UserBadge } from '@/api/rest/records'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, sideBySide, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { readUnchanged } from '../read-unchanged'

export const { action: fetchUserBadgesAction } = createUseCase(
  'current-user.fetch-user-badges',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const byId = map(({ badges }: { badges: UserBadge[] }) =>
      Object.fromEntries(badges.map((badge) => [badge.badgeId, badge])),
    )
    const read = (me: string) => deps.apiGetUserBadges(me).pipe(byId, inTime())
    deps.update(label, { badges: await readUnchanged(work, ({ user }) => user.badges, read), areBadgesRead: true })
    deps.persist()
  }),
)

/** Wears a badge in one of the profile's places, or takes it off. */
export const { action: applyBadgeAction } = createUseCase(
  'current-user.use-case.apply-badge',
  sideBySide(async (payload: { badge: Pick<UserBadge, 'badgeId' | 'place'> }, work: Work<CurrentUserDeps>) => {
    const { deps, label, request } = work
    await request((me) => deps.apiPutBadge(me, payload.badge))
    deps.changeBadge(label, payload.badge)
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
    const read = (me: string) => deps.apiGetUserExperience(me).pipe(inTime())
    deps.update(label, await readUnchanged(work, ({ user }) => `${user.level} ${user.experience}`, read))
    deps.persist()
  }),
)
