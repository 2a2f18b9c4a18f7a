import { finalize, forkJoin, map, type Observable, share } from 'rxjs'
import { api } from '@/api/rest'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { orBuiltIn } from '@/models/catalogue/or-built-in'
import { getTotemLook } from '@/models/people/totem-look'
import { createProfileConverter, type UserDetails } from '@/models/people/user-details'

export interface UserProfile extends UserDetails {
  totem?: { totemId?: string } & ReturnType<typeof getTotemLook>
}

const apiGetUser = (userId: string) =>
  api
    .user(userId)
    .get$()
    .pipe(withNetworkTimeout(), map(createProfileConverter(userId)))

const apiGetUserInterests = (userId: string) => api.user(userId).interests.get$()

const apiGetUserTotem = (userId: string) =>
  api
    .user(userId)
    .totems.get$()
    .pipe(map((totem) => totem && { totemId: totem.id, ...getTotemLook(totem) }))

const reads = new Map<string, Observable<UserProfile>>()

/**
 * Fetches a person's profile, interests and totem. If the interests or the totem can't be fetched, uses those of
 * `held`, the loaded profile. Simultaneous calls for the same person share their requests.
 */
export const fetchUser = (userId: string, held?: UserProfile): Observable<UserProfile> => {
  const running = reads.get(userId)
  if (running) return running
  const read$ = forkJoin({
    user: apiGetUser(userId),
    interests: apiGetUserInterests(userId).pipe(orBuiltIn(() => held?.interests ?? [], Array.isArray)),
    totem: apiGetUserTotem(userId).pipe(orBuiltIn<UserProfile['totem']>(() => held?.totem)),
  }).pipe(
    map(({ user, interests, totem }) => ({ ...user, interests, totem })),
    finalize(() => reads.delete(userId)),
    share(),
  )
  reads.set(userId, read$)
  return read$
}
