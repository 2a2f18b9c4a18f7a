import { useEffect } from 'react'
import { exhaustMap, filter, timer } from 'rxjs'
import { context } from '@/context'
import { useIsScreenFocused } from '@/hooks'
import { runWhenIdle } from '@/platform/timing/run-when-idle'
import { whenIdle } from '@/platform/timing/when-idle'

/** Several messages are told as read together, when they have been drawn. */
const PAUSE = 500

/** Whoever has a chat in front of them reads it, what came meanwhile and what comes now. */
export const useMarkAsRead = (userId: string) => {
  const isInFront = useIsScreenFocused()

  useEffect(() => {
    if (!isInFront) return
    const { messages, contacts } = context
    const stopWaiting = whenIdle(() => messages.actions.reloadMessages({ userId }))
    const { messagesIds$, hasUnread } = messages.selectors
    const news$ = messagesIds$(userId).pipe(
      filter((_, time) => time === 0 || hasUnread(userId)), // the user's own ones are nothing to tell of
      exhaustMap(() => timer(PAUSE)),
    )
    const reading = news$.subscribe(() => {
      // Somebody may be typing, or looking through the chat.
      runWhenIdle(() => messages.actions.readAllUnreadMessages({ userId }))
      runWhenIdle(() => contacts.actions.markAsRead({ userId }))
    })
    return () => {
      stopWaiting()
      reading.unsubscribe()
      if (contacts.selectors.contactById(userId)?.stack) contacts.actions.markAsRead({ userId })
    }
  }, [isInFront, userId])
}
