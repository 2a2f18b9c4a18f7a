import { useEffect, useRef } from 'react'
import { distinctUntilChanged, exhaustMap, map, timer } from 'rxjs'
import { context } from '@/context'
import { NetInfo } from '@/core/net-info'
import { Session } from '@/core/session'
import { useIsScreenFocused, useStream } from '@/hooks'
import { resetGroupMessagesInappsCount } from '@/notifications/group-notices'

/** In ms. Messages that arrive within this time are marked as read together. */
const PAUSE = 500

const isConnected$ = NetInfo.connectionState$.pipe(
  map(({ isConnected }) => isConnected === true),
  distinctUntilChanged(),
)

const markAsSeen = (groupId: string) => {
  const { selectors, actions } = context.groupChats
  const messageNumber = selectors.getGroupById(groupId)?.lastMessage?.number
  if (messageNumber) actions.setSeenMessageNumber({ groupId, messageNumber })
  resetGroupMessagesInappsCount(groupId)
}

interface Attention {
  groupId: string
  isMember: boolean
  /** Whether the messages were already requested when the chat was opened. */
  isAskedFor: boolean
}

/** Fetches a group's messages and members. Also marks the messages as read while the group's screen is visible. */
export const useMarkGroupAsRead = ({ groupId, isMember, isAskedFor }: Attention) => {
  const isFocused = useIsScreenFocused()
  const isActive = useStream(Session.active$)
  const isConnected = useStream(isConnected$)
  const isLookedAt = isFocused && isActive && isMember
  const hasMessages = useRef(isMember && isAskedFor)

  useEffect(() => {
    if (isMember && !hasMessages.current) context.groupChats.actions.getNewMessages({ groupId, isInitial: true })
    hasMessages.current = isMember
  }, [groupId, isMember])

  useEffect(() => {
    if (isLookedAt && isConnected) context.groupChats.actions.getGroupMembers({ groupId })
  }, [groupId, isLookedAt, isConnected])

  useEffect(() => {
    if (!isLookedAt) return
    const news$ = context.groupChats.selectors.getGroupById$(groupId).pipe(
      // Uses `lastMessage`, because the list of the chat's messages doesn't contain system messages.
      map((group) => group?.lastMessage?.number),
      distinctUntilChanged(),
      exhaustMap(() => timer(PAUSE)),
    )
    markAsSeen(groupId)
    const reading = news$.subscribe(() => markAsSeen(groupId))
    return () => {
      reading.unsubscribe()
      markAsSeen(groupId)
    }
  }, [groupId, isLookedAt])
}
