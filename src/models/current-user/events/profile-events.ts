import { WsEventType } from '@/api/events'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { UserTagType } from '@/core/enums'
import type { CurrentUserDeps } from '../current-user-deps'
import { badgeAchieved$, emailVerified$, levelAchieved$ } from '../current-user-news'
import { addUserTag, removeUserTag } from '../current-user-state'
import { mediaActions } from '../media'
import { profileActions } from '../use-cases'
import { onEvent } from './on-current-user-event'

export const handleProfileEvents = (deps: CurrentUserDeps) => [
  onEvent(WsEventType.BadgeAchieved, ({ 'badge-id': badgeId }) => {
    Annals.trackEvent(AnnalsEvents.BadgeAchieved, { badgeId })
    profileActions.updateBadgeStatus({ badgeId, status: 'achieved' })
    badgeAchieved$.next({ badgeId })
  }),

  onEvent(WsEventType.LevelUpdated, ({ level }, label) => {
    deps.update(label, { level })
    deps.fetchTasks()
    Annals.trackEvent(AnnalsEvents.LevelAchieved, { level })
    levelAchieved$.next({ level })
  }),

  onEvent(WsEventType.UserExperienceUpdated, ({ experience }, label) => deps.update(label, { experience })),

  onEvent(WsEventType.UserTagSet, ({ tag }, label) => {
    const { tags } = deps.getState().user
    if (tag !== UserTagType.EmailConfirmed || tags?.includes(tag)) return
    deps.update(label, { tags: addUserTag(deps.getState(), tag) })
    emailVerified$.next({ verified: true })
  }),

  onEvent(WsEventType.UserTagUnset, ({ tag }, label) => {
    if (tag !== UserTagType.EmailConfirmed && tag !== UserTagType.Scam) return
    deps.update(label, { tags: removeUserTag(deps.getState(), tag) })
  }),

  onEvent(WsEventType.UserVerificationTagReplaced, ({ tags }, label) =>
    deps.update(label, { verification: tags?.[0] ?? null }),
  ),

  onEvent(WsEventType.ModerationProfileUpdated, () => {
    profileActions.fetchUser()
    mediaActions.fetchUserMedia()
  }),
]
