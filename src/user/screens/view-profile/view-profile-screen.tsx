import { useEffect, useState } from 'react'
import { BlockedUserPanel } from '@/components/blocked-user-panel/blocked-user-panel'
import { withFastFirstRender } from '@/components/fast-first-render/with-fast-first-render'
import { context } from '@/context'
import { WinkType } from '@/core/enums'
import { useCurrentUser, useCurrentUserId, useIsBlocked, useIsContact, useUser } from '@/hooks'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import { getTotemLook } from '@/models/people/totem-look'
import { UserFetchStatus } from '@/models/users/create-users-model'
import { useParams } from '@/navigation/use-params'
import { useWinks } from '@/user/hooks/use-winks'
import { InitialProfileView } from './initial-profile-view'
import { ProfilePlaceholder } from './profile-placeholder'
import { ProfileView } from './profile-view'

const Profile = () => {
  const { userId, isPerfectMatch } = useParams<'Profile'>()
  const isMyProfile = userId === useCurrentUserId()
  return isMyProfile ? <MyProfile /> : <SomebodysProfile userId={userId} isPerfectMatch={isPerfectMatch} />
}

const MyProfile = () => {
  const { totem, ...user } = useCurrentUser().user
  useEffect(() => context.currentUser.actions.fetchUserInterests(), [])

  const look = totem ? { totemId: totem.totemId, ...getTotemLook(totem) } : undefined
  return <ProfileView isMyProfile user={{ ...user, totem: look }} />
}

/** Notifies a person that the user has visited their profile. The user's contacts aren't notified. */
const useVisitReport = (userId: string) => {
  const { winkedUsers, winkUser } = useWinks()
  const isStranger = !useIsContact(userId) && !isCustomerSupport(userId)

  // biome-ignore lint/correctness/useExhaustiveDependencies: retries failed visits when `winkedUsers` changes
  useEffect(() => {
    if (isStranger) winkUser(userId, WinkType.ExamineUser)
  }, [userId, isStranger, winkedUsers])
}

interface SomebodysProfileProps {
  userId: string
  isPerfectMatch?: boolean
}

const SomebodysProfile = ({ userId, isPerfectMatch }: SomebodysProfileProps) => {
  const { user, status, isLoading } = useUser(userId, { forceFetch: true })
  const isBlocked = useIsBlocked(userId)
  const [hasFailed, setHasFailed] = useState(false)
  if (status === UserFetchStatus.Failed && !hasFailed) setHasFailed(true)
  useVisitReport(userId)

  if (isBlocked || status === UserFetchStatus.Gone) return <BlockedUserPanel userId={userId} isBlocked={isBlocked} />
  if (user.id) return <ProfileView user={user} isPerfectMatch={isPerfectMatch} />
  const retry = () => context.users.actions.fetchUser({ userId })
  return <ProfilePlaceholder hasFailed={hasFailed} isLoading={isLoading} onRetry={retry} />
}

export const ViewProfileScreen = withFastFirstRender(InitialProfileView, Profile)
