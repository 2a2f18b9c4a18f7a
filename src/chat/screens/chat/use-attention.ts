import { useEffect } from 'react'
import { distinctUntilChanged, map, skip } from 'rxjs'
import { context } from '@/core/context'
import { useIsInFront } from '@/hooks'
import { whenIdle } from '@/platform/when-idle'
import { heldMessage } from '../../dialog/held-message'

/** Whoever has a chat in front of them reads it, and sees what has come meanwhile. */
export const useAttention = (userId: string) => {
  const isInFront = useIsInFront()

  useEffect(() => {
    if (!isInFront) return
    const { messages, contacts } = context
    const stopWaiting = whenIdle(() => {
      messages.actions.reloadMessages({ userId })
      messages.actions.readAllUnreadMessages({ userId })
      contacts.actions.markAsRead({ userId })
    })
    const newestTag$ = messages.selectors.messagesIds$(userId).pipe(map(([tag]) => tag))
    const listening = newestTag$.pipe(distinctUntilChanged(), skip(1)).subscribe((tag) => {
      if (tag === undefined || heldMessage(userId, tag)?.outgoing) return
      messages.actions.markAsRead({ userId, tag })
      contacts.actions.markAsRead({ userId })
    })
    return () => {
      stopWaiting()
      listening.unsubscribe()
      contacts.actions.markAsRead({ userId })
    }
  }, [isInFront, userId])
}
