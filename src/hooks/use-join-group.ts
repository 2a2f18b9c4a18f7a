import { useState } from 'react'
import { outcomeOf } from '@/core/framework'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { context } from '../context'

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
