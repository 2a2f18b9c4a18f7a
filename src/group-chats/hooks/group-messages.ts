import { useMemo } from 'react'
import { throttleTime } from 'rxjs'
import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'

/** In ms. About one frame at 60 frames per second. */
const FRAME = 16

/**
 * The keys of a group's messages, newest first. They change at most once per frame, because React throws an error after
 * too many quick updates.
 */
export const useGroupMessages = (groupId: string) => {
  const keys$ = useMemo(() => {
    const all$ = context.groupChats.selectors.messagesIds$(groupId)
    return all$.pipe(throttleTime(FRAME, undefined, { leading: true, trailing: true }))
  }, [groupId])
  return useStream(keys$)
}

/** One message of a group. Undefined if it isn't loaded, or was removed. */
export const useGroupMessage = (groupId: string, key: string) =>
  useStream(context.groupChats.selectors.message$(groupId, key))
