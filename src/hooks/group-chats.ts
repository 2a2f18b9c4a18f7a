import { useMemo, useState } from 'react'
import { throttleTime } from 'rxjs'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { useStream } from './use-stream'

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

/** The user's own groups. */
export const useGroupContacts = () => ({
  groups: useStream(context.groupChats.selectors.groups$),
  groupsIds: useStream(context.groupChats.selectors.groupsIds$),
})

/** For a button that joins a group: it waits for the answer, and tells when that isn't good. */
export const useJoinGroup = (groupId: string) => {
  const [isJoining, setIsJoining] = useState(false)
  const join = async () => {
    setIsJoining(true)
    const outcome = await outcomeOf(context.groupChats.actions.joinGroup, { groupId })
    setIsJoining(false)
    if (outcome === 'failed') showAlert(strings.error, strings['try-again'])
  }
  return { isJoining, join }
}
