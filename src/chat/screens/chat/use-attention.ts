import { useEffect } from 'react'
import { exhaustMap, Observable } from 'rxjs'
import { context } from '@/core/context'
import { useIsInFront } from '@/hooks'
import { whenIdle } from '@/platform/when-idle'

const idle$ = new Observable<void>((listener) =>
  whenIdle(() => {
    listener.next()
    listener.complete()
  }),
)

/** Whoever has a chat in front of them reads it, what came meanwhile and what comes now. */
export const useAttention = (userId: string) => {
  const isInFront = useIsInFront()

  useEffect(() => {
    if (!isInFront) return
    const { messages, contacts } = context
    const stopWaiting = whenIdle(() => messages.actions.reloadMessages({ userId }))
    const news$ = messages.selectors.messagesIds$(userId).pipe(exhaustMap(() => idle$))
    const reading = news$.subscribe(() => {
      messages.actions.readAllUnreadMessages({ userId })
      contacts.actions.markAsRead({ userId })
    })
    return () => {
      stopWaiting()
      reading.unsubscribe()
      contacts.actions.markAsRead({ userId })
    }
  }, [isInFront, userId])
}
