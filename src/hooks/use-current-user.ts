import { useEffect, useRef } from 'react'
import { context } from '@/core/context'
import type { CurrentUserState } from '@/models/current-user/current-user-state'
import { useStream } from './use-stream'

const fetchMissingParts = ({ user, knownTotems }: CurrentUserState) => {
  const { actions } = context.currentUser
  if (!user.experimentTags) actions.fetchUserExperimentTags()
  if (!user.totem) actions.fetchUserTotem({})
  if (user.verification === undefined) actions.fetchUserVerificationTag()
  if (!user.tags) actions.fetchUserTags()
  if (user.experience === undefined) actions.fetchUserExperience()
  if (!knownTotems.totemIds) actions.fetchKnownTotems({})
}

/** Everything about the signed-in user. A screen that shows it also reads, once, what is missing. */
export const useCurrentUser = (shouldFetch = true) => {
  const state = useStream(context.currentUser.store.currentUser$)
  const hasFetchedParts = useRef(false)
  const hasFetchedUser = useRef(false)

  useEffect(() => {
    if (!shouldFetch) return
    if (state.user.id && !hasFetchedParts.current) {
      hasFetchedParts.current = true
      fetchMissingParts(state)
    } else if (!hasFetchedUser.current) {
      hasFetchedUser.current = true
      context.currentUser.actions.fetchUser({})
    }
  }, [shouldFetch, state])

  return state
}
