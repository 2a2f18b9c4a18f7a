import { forkJoin, of } from 'rxjs'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import { announceFriendshipLevel } from '../../announcements'
import type { CurrentUserDeps } from '../../current-user-deps'
import { CurrentUserErrors } from '../../current-user-state'
import { refetchIfStateChanged } from '../../refetch-if-state-changed'
import { getMaxFriendshipLevel, isFriendshipVisible } from '../friendship'

export const { action: fetchUserTotemFriendshipAction } = createUseCase(
  'current-user.fetch-user-totem-friendship',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label, hasFailed } = work
    const { totem: owned } = deps.getState().user
    if (owned === undefined) hasFailed() // fails, because the totem isn't fetched yet
    if (!owned) return
    const tags$ = (me: string) => {
      const { experimentTags } = deps.getState().user
      return experimentTags ? of(experimentTags) : deps.apiGetUserExperimentTags(me)
    }
    const read = (me: string) => forkJoin([deps.apiGetUserTotemFriendship(me), tags$(me)])
    const [friendship, experimentTags] = await refetchIfStateChanged(work, ({ user }) => user.totem?.friendship, read)
    if (!friendship) {
      deps.setError(label, { error: CurrentUserErrors.Unknown })
      return
    }

    const { totem } = deps.getState().user
    const highest = getMaxFriendshipLevel()
    const level = Math.min(friendship.level, highest)
    const hasGrown = friendship.level === level && level > (totem?.friendship?.level ?? 0)
    if (totem) {
      deps.update(label, { totem: { ...totem, friendship: { ...totem.friendship, ...friendship, level } } })
      deps.persist()
    }
    if (hasGrown && isFriendshipVisible(experimentTags)) announceFriendshipLevel(deps.getCurrentUserId(), level)
  }),
)
