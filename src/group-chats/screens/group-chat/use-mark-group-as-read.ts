import { useEffect, useRef } from 'react'
import { distinctUntilChanged, exhaustMap, map, timer } from 'rxjs'
import { context } from '@/context'
import { NetInfo } from '@/core/net-info'
import { Session } from '@/core/session'
import { useIsScreenFocused, useStream } from '@/hooks'
import { resetGroupMessagesInappsCount } from '@/notifications/group-notices'

/** Several messages are told as read together. */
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
  /** Whoever has opened the chat has also asked for its messages. */
  isAskedFor: boolean
}

/** Whoever has a group in front of them reads it, what came meanwhile and what comes now. */
export const useMarkGroupAsRead = ({ groupId, isMember, isAskedFor }: Attention) => {
  const isInFront = useIsScreenFocused()
  const isActive = useStream(Session.active$)
  const isConnected = useStream(isConnected$)
  const isLookedAt = isInFront && isActive && isMember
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
      map((group) => group?.lastMessage?.number), // also that of a notice, which the chat doesn't show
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
