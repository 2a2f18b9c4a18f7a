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

/** What the feed and the lists have brought of somebody. Only the feed knows the totem. */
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

/** Tries again what has failed: soon at first, then whenever the server may be reached again. */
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

/** As far as the phone knows somebody. Who isn't known at all has an empty id. */
export const useLoadedUser = (userId: string) => {
  const user = useStream(context.users.selectors.userById$(userId))
  const held = useMemo(() => heldUser(userId), [userId])
  return user ?? held ?? unknownUser
}

interface Reading {
  skipFetch?: boolean
  /** Also when the person is known: the profile may have changed. */
  forceFetch?: boolean
}

/**
 * Another person's profile, which a screen reads once, or until it has an answer. Until then the person is as a card or
 * a list has them; who isn't known at all has an empty id.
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

/** For the screen of one person. It doesn't change as it leaves: blocking somebody leads away from them. */
export const useIsBlocked = (userId: string) => {
  const isBlockedNow = useUserBlocking().blockedUsers.includes(userId)
  const isInFront = useIsScreenFocused()
  const [isBlocked, setIsBlocked] = useState(isBlockedNow)
  if (isInFront && isBlocked !== isBlockedNow) setIsBlocked(isBlockedNow)
  return isBlocked
}

/** Whether there is a chat with somebody. */
export const useIsContact = (userId: string) => useStream(context.contacts.selectors.isContact$(userId))

/** Whether the user has liked or superliked somebody: from the moment of the press. */
export const useIsLikedByMe = (userId: string) => useStream(context.myLikes.selectors.isLikedByMe$(userId))
export const useIsSuperlikedByMe = (userId: string) => useStream(context.myLikes.selectors.isSuperlikedByMe$(userId))
