import { useEffect } from 'react'
import { context } from '@/core/context'
import { useIsInFront, usePrevious } from '@/hooks'
import { whenIdle } from '@/platform/when-idle'
import { heldMessage } from '../../dialog/held-message'

/** Whoever has a chat in front of them reads it, and sees what has come meanwhile. */
export const useAttention = (userId: string, newestTag: string | undefined) => {
  const isInFront = useIsInFront()
  const tagBefore = usePrevious(newestTag)
  const { messages, contacts } = context

  useEffect(() => {
    if (!isInFront) return
    const stopWaiting = whenIdle(() => {
      messages.actions.reloadMessages({ userId })
      messages.actions.readAllUnreadMessages({ userId })
      contacts.actions.markAsRead({ userId })
    })
    return () => {
      stopWaiting()
      contacts.actions.markAsRead({ userId })
    }
  }, [isInFront, userId])

  useEffect(() => {
    const isNew = newestTag !== undefined && tagBefore !== undefined && newestTag !== tagBefore
    if (!isInFront || !isNew || heldMessage(userId, newestTag)?.outgoing) return
    messages.actions.markAsRead({ userId, tag: newestTag })
    contacts.actions.markAsRead({ userId })
  }, [isInFront, userId, newestTag, tagBefore])
}
