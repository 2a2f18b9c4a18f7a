import { useEffect } from 'react'
import { exhaustMap, filter, timer } from 'rxjs'
import { context } from '@/context'
import { useIsScreenFocused } from '@/hooks'
import { runWhenIdle } from '@/platform/timing/run-when-idle'
import { whenIdle } from '@/platform/timing/when-idle'

/** In ms. Messages that arrive within this time are marked as read together. */
const PAUSE = 500

/** Fetches missed messages when the chat gets the focus. Marks messages as read while the chat is focused. */
export const useMarkAsRead = (userId: string) => {
  const isFocused = useIsScreenFocused()

  useEffect(() => {
    if (!isFocused) return
    const { messages, contacts } = context
    const stopWaiting = whenIdle(() => messages.actions.reloadMessages({ userId }))
    const { messagesIds$, hasUnread } = messages.selectors
    const news$ = messagesIds$(userId).pipe(
      filter((_, time) => time === 0 || hasUnread(userId)), // ignores new messages from the user
      exhaustMap(() => timer(PAUSE)),
    )
    const reading = news$.subscribe(() => {
      // Marks messages as read when the application is idle, so that typing and scrolling stay smooth.
      runWhenIdle(() => messages.actions.readAllUnreadMessages({ userId }))
      runWhenIdle(() => contacts.actions.markAsRead({ userId }))
    })
    return () => {
      stopWaiting()
      reading.unsubscribe()
      if (contacts.selectors.contactById(userId)?.stack) contacts.actions.markAsRead({ userId })
    }
  }, [isFocused, userId])
}
