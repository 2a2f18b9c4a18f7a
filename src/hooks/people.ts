import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import { context } from '@/context'
import { waitBeforeRetry } from '@/core/retries'
import { getTotemLook } from '@/models/people/totem-look'
import { UserFetchStatus } from '@/models/users/create-users-model'
import type { UserProfile } from '@/models/users/users-api'
import { useEffectOnce } from './screen/use-effect-once'
import { useIsScreenFocused } from './screen/use-is-screen-focused'
import { useStream } from './use-stream'

const unknownUser: UserProfile = { id: '' }

/** A person's data that was loaded with the feed or a list. Contains the totem only if the person is from the feed. */
const heldUser = (userId: string): UserProfile | undefined => {
  const { contacts, likes, matches, newStars, swipes } = context
  const card = swipes.selectors.userById(userId)
  if (card?.totemInfo?.totemId) {
    return { ...card, totem: { totemId: card.totemInfo.totemId, ...getTotemLook(card.totemInfo) } }
  }
  const lists = [
    contacts.selectors.contactById,
    matches.selectors.matchById,
    likes.selectors.likeById,
    newStars.selectors.newStarById,
  ]
  return card ?? lists.map((eventById) => eventById(userId)?.['user-details']).find(Boolean)
}

/** Calls `attempt` again after each failure. The pauses between the attempts grow to a minute. */
const useNextAttempt = (hasFailed: boolean, attempt: () => void) => {
  const failures = useRef(0)
  const tryAgain = useEffectEvent(attempt)

  useEffect(() => {
    if (!hasFailed) return
    failures.current += 1
    const waiting = waitBeforeRetry(failures.current).subscribe(tryAgain)
    return () => waiting.unsubscribe()
  }, [hasFailed])
}

/** The loaded data about a person. The id is empty if no data is loaded. */
export const useLoadedUser = (userId: string) => {
  const user = useStream(context.users.selectors.userById$(userId))
  const held = useMemo(() => heldUser(userId), [userId])
  return user ?? held ?? unknownUser
}

interface Reading {
  skipFetch?: boolean
  /** Whether to fetch the person even if their profile is already loaded. */
  forceFetch?: boolean
}

/**
 * Another person's profile. If it isn't loaded, this hook fetches it. Until then, it returns the data from the feed or
 * a list.
 */
export const useUser = (userId: string, { skipFetch = false, forceFetch = false }: Reading = {}) => {
  const { selectors, actions } = context.users
  const user = useStream(selectors.userById$(userId))
  const status = useStream(selectors.statusById$(userId))
  const held = useMemo(() => (skipFetch ? undefined : heldUser(userId)), [userId, skipFetch])

  useEffectOnce(
    (stopEffect) => {
      if (!userId || skipFetch || (user && !forceFetch)) return
      actions.fetchUser({ userId })
      stopEffect()
    },
    [userId, forceFetch, user !== undefined],
  )
  useNextAttempt(!skipFetch && status === UserFetchStatus.Failed, () => actions.fetchUser({ userId }))
  return { user: user ?? held ?? unknownUser, isLoading: status === UserFetchStatus.Pending, status }
}

export const useUserBlocking = () => ({
  blockedUsers: useStream(context.blockedUsers.selectors.blockedUsers$),
  blockUser: context.blockedUsers.actions.blockUser,
})

/** Whether the user has blocked a person. The value only changes while the screen is focused. */
export const useIsBlocked = (userId: string) => {
  const isBlockedNow = useUserBlocking().blockedUsers.includes(userId)
  const isFocused = useIsScreenFocused()
  const [isBlocked, setIsBlocked] = useState(isBlockedNow)
  if (isFocused && isBlocked !== isBlockedNow) setIsBlocked(isBlockedNow)
  return isBlocked
}

/** Whether there is a chat with a person. */
export const useIsContact = (userId: string) => useStream(context.contacts.selectors.isContact$(userId))

/** Whether the user has liked or superliked a person. True as soon as the user presses the button. */
export const useIsLikedByMe = (userId: string) => useStream(context.myLikes.selectors.isLikedByMe$(userId))
export const useIsSuperlikedByMe = (userId: string) => useStream(context.myLikes.selectors.isSuperlikedByMe$(userId))
