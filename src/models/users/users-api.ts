import { finalize, forkJoin, map, type Observable, share } from 'rxjs'
import { api } from '@/api/rest'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { orBuiltIn } from '@/models/catalogue/or-built-in'
import { totemLookOf } from '@/models/people/totem-look'
import { profileOf, type UserDetails } from '@/models/people/user-details'

export interface User extends UserDetails {
  totem?: { totemId?: string } & ReturnType<typeof totemLookOf>
}

const apiGetUser = (userId: string) =>
  api
    .user(userId)
    .get$()
    .pipe(withNetworkTimeout(), map(profileOf(userId)))

const apiGetUserInterests = (userId: string) => api.user(userId).interests.get$()

const apiGetUserTotem = (userId: string) =>
  api
    .user(userId)
    .totems.get$()
    .pipe(map((totem) => totem && { totemId: totem.id, ...totemLookOf(totem) }))

const reads = new Map<string, Observable<User>>()

/**
 * Somebody's profile. Interests and totem belong to it, but it is worth something without them: those held stay. All who
 * ask for the same person at the same time share one read.
 */
export const readUser = (userId: string, held?: User): Observable<User> => {
  const running = reads.get(userId)
  if (running) return running
  const read$ = forkJoin({
    user: apiGetUser(userId),
    interests: apiGetUserInterests(userId).pipe(orBuiltIn(() => held?.interests ?? [], Array.isArray)),
    totem: apiGetUserTotem(userId).pipe(orBuiltIn<User['totem']>(() => held?.totem)),
  }).pipe(
    map(({ user, interests, totem }) => ({ ...user, interests, totem })),
    finalize(() => reads.delete(userId)),
    share(),
  )
  reads.set(userId, read$)
  return read$
}
