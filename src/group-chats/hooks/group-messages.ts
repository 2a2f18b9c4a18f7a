import { useMemo } from 'react'
import { throttleTime } from 'rxjs'
import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'

/** One look of the eye. */
const FRAME = 16

/**
 * The keys of a group's messages, the newest first. When many write at once, those of one frame come together: pictures
 * draw themselves again as they come, and React takes too many of these in a row for a loop and throws.
 */
export const useGroupMessages = (groupId: string) => {
  const keys$ = useMemo(() => {
    const all$ = context.groupChats.selectors.messagesIds$(groupId)
    return all$.pipe(throttleTime(FRAME, undefined, { leading: true, trailing: true }))
  }, [groupId])
  return useStream(keys$)
}

/** One message of a group; nothing once it is gone. */
export const useGroupMessage = (groupId: string, key: string) =>
  useStream(context.groupChats.selectors.message$(groupId, key))
