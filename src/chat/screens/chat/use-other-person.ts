import { useMemo } from 'react'
import type { UserProfile } from '@/models/users/users-api'
import { useParams } from '@/navigation/use-params'

/** The one whom the user talks to. What the chat was opened with counts until more is known. */
export const useOtherPerson = (user: UserProfile): UserProfile => {
  const { userId, name, userDetails } = useParams<'Chat'>()
  return useMemo(() => ({ name, ...userDetails, ...user, id: userId }), [name, userDetails, user, userId])
}
