import { useEffect, useRef } from 'react'
import type { TotemState } from '@/api/rest/records'
import { launchContext } from '@/context/launch-context'
import type { ExperimentTags } from '@/core/enums'
import type { CurrentUserState, CurrentUserTotem } from '@/models/current-user/current-user-state'
import { useStream } from './use-stream'

const noTotem: Partial<CurrentUserTotem> = {}
const noState: Partial<TotemState> = {}
const noTags: ExperimentTags[] = []

/** The user's id. Empty if no user is signed in. */
export const useCurrentUserId = () => useStream(launchContext.auth.selectors.userId$)
export const useCurrentUserThumbnailWithType = () => useStream(launchContext.currentUser.selectors.thumbnailWithType$)
export const useCurrentUserExperimentTags = () =>
  useStream(launchContext.currentUser.selectors.experimentTags$) ?? noTags
export const useCurrentUserTotem = () => useStream(launchContext.currentUser.selectors.totem$) ?? noTotem
export const useTotemId = () => useStream(launchContext.currentUser.selectors.totemId$)
/** The totem's points for each of its needs, such as hunger. */
export const useTotemProgressState = () => useStream(launchContext.currentUser.selectors.totemState$) ?? noState

const fetchMissingParts = ({ user, knownTotems }: CurrentUserState) => {
  const { actions } = launchContext.currentUser
  if (!user.experimentTags) actions.fetchUserExperimentTags()
  if (!user.totem) actions.fetchUserTotem()
  if (user.verification === undefined) actions.fetchUserVerificationTag()
  if (!user.tags) actions.fetchUserTags()
  if (user.experience === undefined) actions.fetchUserExperience()
  if (!knownTotems.totemIds) actions.fetchKnownTotems()
}

/**
 * The user's data. If `shouldFetch` is true, also fetches missing data and the newest profile, each at most once per
 * screen.
 */
export const useCurrentUser = (shouldFetch = true) => {
  const state = useStream(launchContext.currentUser.store.currentUser$)
  const hasFetchedParts = useRef(false)
  const hasFetchedUser = useRef(false)

  useEffect(() => {
    if (!shouldFetch) return
    if (state.user.id && !hasFetchedParts.current) {
      hasFetchedParts.current = true
      fetchMissingParts(state)
    } else if (!hasFetchedUser.current) {
      hasFetchedUser.current = true
      launchContext.currentUser.actions.fetchUser()
    }
  }, [shouldFetch, state])

  return state
}
