import { useState } from 'react'
import { context } from '@/core/context'
import { outcomeOf } from '@/core/framework'
import { showAlert } from '@/platform/alert'
import { strings } from '@/resources/strings'
import { useStream } from './use-stream'

/** The keys of a group's messages, the newest first. */
export const useGroupMessages = (groupId: string) => useStream(context.groupChats.selectors.messagesIds$(groupId))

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
