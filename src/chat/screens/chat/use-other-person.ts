import { useMemo } from 'react'
import type { UserProfile } from '@/models/users/users-api'
import { useParams } from '@/navigation/use-params'

/** The other person in the chat. Until the profile is loaded, their data comes from the route's params. */
export const useOtherPerson = (user: UserProfile): UserProfile => {
  const { userId, name, userDetails } = useParams<'Chat'>()
  return useMemo(() => ({ name, ...userDetails, ...user, id: userId }), [name, userDetails, user, userId])
}
