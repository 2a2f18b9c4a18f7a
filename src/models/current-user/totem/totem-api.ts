import { map } from 'rxjs'
import { api } from '@/api/rest'
import type { TotemLookChange } from '@/api/rest/records'

export const totemApi = {
  apiGetUserTotem: (userId: string) => api.user(userId).totems.get$(),
  apiGetUserTotemState: (userId: string) => api.user(userId).totems.state.get$(),
  apiGetUserTotemFriendship: (userId: string) => api.user(userId).totems.friendship.get$(),
  apiGetUserTotemGifts: (userId: string) => api.benefits.rewards(userId).history.get$(),
  apiGetKnownTotems: (userId: string) =>
    api
      .user(userId)
      .totems.known.get$()
      .pipe(map((answer) => answer.totemIds)),
  apiGetConsumables: (userId: string) => api.benefits.consumables(userId).get$(),

  apiPutUserTotem: (userId: string, change: TotemLookChange) => api.user(userId).totems.put$(change),
  apiPutTotemGiftsShown: (userId: string) => api.benefits.rewards(userId).history.put(),
  apiPostKnownTotem: (userId: string, body: { totemId: string }) => api.user(userId).totems.known.post$(body),
  apiPostConsumable: (userId: string, treat: { id: string }) => api.benefits.consumables(userId).post$(treat),
}

export type TotemApi = typeof totemApi
