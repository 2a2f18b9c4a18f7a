import { context } from '@/core/context'
import type { WinkType } from '@/core/enums'
import { UserStatus } from '@/models/users/create-users-model'
import type { User } from '@/models/users/users-api'
import { useEffectOnce } from './screen/use-effect-once'
import { useStream } from './use-stream'

const unknownUser: User = { id: '' }

interface Reading {
  skipFetch?: boolean
  /** Also when the person is known: the profile may have changed. */
  forceFetch?: boolean
}

/** Another person's profile, which a screen reads once. It has an empty id until it is known. */
export const useUser = (userId: string, { skipFetch = false, forceFetch = false }: Reading = {}) => {
  const { selectors, actions } = context.users
  const user = useStream(selectors.userById$(userId))
  const status = useStream(selectors.statusById$(userId))

  useEffectOnce(
    (stopEffect) => {
      if (!userId || skipFetch || (user && !forceFetch)) return
      actions.fetchUser({ userId })
      stopEffect()
    },
    [userId, forceFetch, user !== undefined],
  )
  return { user: user ?? unknownUser, isLoading: status === UserStatus.Pending, status }
}

const winkUser = (attendeeId: string, winkType: WinkType) => context.winks.actions.winkUser({ attendeeId, winkType })

export const useWinks = () => ({ winkedUsers: useStream(context.winks.selectors.winkedUsers$), winkUser })

export const useUserBlocking = () => ({
  blockedUsers: useStream(context.blockedUsers.selectors.blockedUsers$),
  blockUser: context.blockedUsers.actions.blockUser,
})
