import { useState } from 'react'
import { outcomeOf } from '@/core/framework'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { context } from '../context'

/** `join` joins a group, and shows an alert if that fails. `isJoining` is true until the request has ended. */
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
